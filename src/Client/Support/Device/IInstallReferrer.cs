namespace Murvel.Client.Support;

/// <summary>A store that remembers the link by which the player came to the game's page. It may answer on any thread.</summary>
public interface IInstallReferrer
{
    void Fetch(Action<InstallReferrerInfo> onInfo);
}

/// <param name="Error">Empty on success.</param>
public sealed record InstallReferrerInfo(string Error, bool IsException, string InstallReferrer);
