namespace Murvel.Client.Support;

/// <summary>How one application of a phone opens another.</summary>
public interface IAndroidIntents
{
    /// <summary>The game's own.</summary>
    string PackageName { get; }

    bool IsAppInstalled(string packageName);

    /// <param name="packageName">Who is to do it.</param>
    void StartActivity(string action, string data, string packageName);
}
