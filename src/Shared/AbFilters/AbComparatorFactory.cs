/*
 * Maps each identifier that a filter may use to a function that builds the right comparator.
 * BooleanVisitor calls GetComparator for each comparison it reaches and then runs Compare on the
 * result. Text and Struct turn a property getter into such a function, so a new identifier usually
 * takes one entry here and a property in IFilterData.
 */
namespace Murvel.Shared.AbFilters;

/// <summary>Knows the names under which filters ask about users.</summary>
public static class AbComparatorFactory
{
    private delegate IFilterComparator Factory(string identifier, INodeValue value, ComparisonOperation operation, IFilterData user);

    /// <summary>
    /// Names are matched exactly, including case, so "Platform" is not found.
    /// </summary>
    private static readonly Dictionary<string, Factory> _factories = new()
    {
        ["user_country"] = Text(user => user.CountryCode),
        ["platform"] = Text(user => user.Platform),
        ["install_ts"] = (id, value, operation, user) => new DateComparator(id, value, user.InstallTs, operation),
        ["days_from_install"] = Struct(user => user.DaysFromInstall),
        ["mediasource"] = Text(user => user.Mediasource),
        ["transactions_count"] = Struct(user => user.TransactionsCount),
        ["player_level"] = Struct(user => user.PlayerLevel),
        ["game_language"] = Text(user => user.GameLanguage),
        ["app_version"] = Struct(user => user.AppVersion),
        ["os_version"] = Struct(user => user.OsVersion),
        ["purchase_value"] = Struct(user => user.PurchaseValue),
        ["build_number"] = Struct(user => user.BuildNumber),
        ["social_type"] = Text(user => user.SocialType),
        ["first_launch_build_number"] = Struct(user => user.FirstLaunchBuildNumber),
        ["first_launch_app_version"] = Struct(user => user.FirstLaunchAppVersion),
        ["first_launch_platform"] = Text(user => user.FirstLaunchPlatform),
        ["first_launch_social_type"] = Text(user => user.FirstLaunchSocialType),
    };

    /// <summary>
    /// The user's value is read here, when the comparator is created, not in Compare. An unknown
    /// name throws only once its comparison is reached: an OR whose left side is true never looks
    /// up the right.
    /// </summary>
    public static IFilterComparator GetComparator(
        string identifier, INodeValue value, ComparisonOperation operation, IFilterData userData) =>
        _factories.TryGetValue(identifier, out var create)
            ? create(identifier, value, operation, userData)
            : throw new ArgumentException("Can't find comparator for " + identifier);

    private static Factory Text(Func<IFilterData, string> property) =>
        (id, value, operation, user) => new StringComparator(id, value, property(user), operation);

    /// <summary>
    /// T is inferred from the getter, so int, double and Version properties share this method, each
    /// compared in its own type.
    /// </summary>
    private static Factory Struct<T>(Func<IFilterData, T> property)
        where T : struct, IComparable<T> =>
        (id, value, operation, user) => new StructComparator<T>(id, value, property(user), operation);
}
