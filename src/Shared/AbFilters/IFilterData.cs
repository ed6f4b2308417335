/*
 * Supplies the user's side of each comparison. AbComparatorFactory ties these properties to filter
 * names, so a new one can't be asked about until it is entered there.
 */
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Shared.AbFilters;

/// <summary>What a filter can ask about a user.</summary>
public interface IFilterData
{
    string CountryCode { get; }

    string Platform { get; }

    /// <summary>Seconds since 1970.</summary>
    double InstallTs { get; }

    int DaysFromInstall { get; }

    string Mediasource { get; }

    int TransactionsCount { get; }

    int PlayerLevel { get; }

    string GameLanguage { get; }

    /// <summary>
    /// Compared through its own IComparable, not as text.
    /// </summary>
    Version AppVersion { get; }

    Version OsVersion { get; }

    double PurchaseValue { get; }

    int BuildNumber { get; }

    string SocialType { get; }

    int FirstLaunchBuildNumber { get; }

    Version FirstLaunchAppVersion { get; }

    string FirstLaunchPlatform { get; }

    string FirstLaunchSocialType { get; }
}
