/*
 * Holds the facts about one user that a filter can ask for, set once in the constructor and
 * read-only afterwards; the three version texts become Version objects at that moment.
 */
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Shared.AbFilters;

/// <summary>
/// Neighbours such as playerLevel, daysFromInstall and paymentsCount share a type, so the compiler
/// accepts them in a wrong order.
/// </summary>
public sealed class UserData(
    string countryCode, string platform, string gameLanguage, string mediasource, int playerLevel, int daysFromInstall,
    int paymentsCount, double purchaseValue, double installTs, string appVersion, string osVersion, int buildNumber,
    string socialType, int firstLaunchBuildNumber, string firstLaunchAppVersion, string firstLaunchPlatform,
    string firstLaunchSocialType) : IFilterData
{
    public string CountryCode { get; } = countryCode;

    public string Platform { get; } = platform;

    public double InstallTs { get; } = installTs;

    public int DaysFromInstall { get; } = daysFromInstall;

    public string Mediasource { get; } = mediasource;

    /// <summary>
    /// Filled from paymentsCount, the one property here whose parameter has a different name.
    /// </summary>
    public int TransactionsCount { get; } = paymentsCount;

    public int PlayerLevel { get; } = playerLevel;

    public string GameLanguage { get; } = gameLanguage;

    /// <summary>
    /// The same type that ValueContainer.Parse makes of a version word, as StructComparator's exact
    /// type test needs.
    /// </summary>
    public Version AppVersion { get; } = new(appVersion);

    public Version OsVersion { get; } = new(osVersion);

    public double PurchaseValue { get; } = purchaseValue;

    public int BuildNumber { get; } = buildNumber;

    public string SocialType { get; } = socialType;

    public int FirstLaunchBuildNumber { get; } = firstLaunchBuildNumber;

    public Version FirstLaunchAppVersion { get; } = new(firstLaunchAppVersion);

    public string FirstLaunchPlatform { get; } = firstLaunchPlatform;

    public string FirstLaunchSocialType { get; } = firstLaunchSocialType;
}
