namespace Murvel.Platform.Storage;

/// <summary>Where a stage keeps its files.</summary>
public sealed class Folders(string persistent)
{
    /// <summary>For all that has to last: saves, preferences, caches. Created when something is first written there.</summary>
    public string Persistent { get; } = Path.GetFullPath(persistent);

    /// <summary>Where the program itself lies; not to be written to.</summary>
    public string Application => AppContext.BaseDirectory;

    /// <summary>The folder that the system sets aside for a program's data of this user.</summary>
    public static Folders ForUser(string program) => new(Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program));

    /// <summary>A folder of its own for a run that leaves nothing behind that matters.</summary>
    public static Folders Temporary() => new(Path.Combine(Path.GetTempPath(), $"murvel-{Guid.NewGuid():N}"));
}
