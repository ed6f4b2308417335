/*
 * Keeps a downloaded package in two files: its bytes, and a text with its revision and build.
 * RemoteSource calls Write after a download, and the steps GetRevision and GetBytes read the pair
 * back. What can't be used is deleted and the step finishes with null, so ExternalResource turns
 * to another copy. Disk errors are only reported as warnings.
 */
using System.Globalization;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The copy of a package that was downloaded last. One from another build, or a damaged one, is deleted.</summary>
internal sealed class CacheSource
{
    private readonly GameManager _manager;
    private readonly ReferencesPackageDescription _description;

    public CacheSource(GameManager manager, ReferencesPackageDescription description)
    {
        (_manager, _description) = (manager, description);
        GetRevision = new(description.Id + "_cache_revision", ReadRevision, null);
        GetBytes = new(description.Id + "_bytes_cache", ReadBytes, null, GetRevision);
    }

    public AsyncValue<BinaryInfo> GetRevision { get; }

    public AsyncValue<BinaryData> GetBytes { get; }

    /// <summary>
    /// The text looks like "123|45", revision then build. If the game stops between the two writes,
    /// an old text may stand beside new bytes, and the hash in ReadBytes then tells them apart.
    /// </summary>
    public void Write(BinaryData package)
    {
        try
        {
            File.WriteAllBytes(_description.CacheFile, package.Data);
            File.WriteAllText(
                _description.CacheFileRevision, string.Create(CultureInfo.InvariantCulture, $"{package.Info.Revision}|{package.Info.BuildNumber}"));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Report(e);
            // Half a pair is of no use, so both files go.
            Delete();
        }
    }

    /// <summary>
    /// Can be called when nothing is cached, as File.Delete passes over a missing file.
    /// </summary>
    public void Delete()
    {
        try
        {
            File.Delete(_description.CacheFile);
            File.Delete(_description.CacheFileRevision);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Report(e);
        }
    }

    private void ReadRevision(AsyncValue<BinaryInfo> step)
    {
        var info = ReadInfo();
        if (info is null)
            Delete();
        step.Finish(info);
    }

    private BinaryInfo? ReadInfo()
    {
        if (!File.Exists(_description.CacheFile) || !File.Exists(_description.CacheFileRevision))
            return null;

        try
        {
            // For "123|45", build 45 gets revision 123 and build 46 gets null. A text without the
            // bar fails at parts[1], which is caught below and gives null as well.
            var parts = File.ReadAllText(_description.CacheFileRevision).Split('|');
            var info = new BinaryInfo(int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture));
            return info.BuildNumber == _manager.Settings.BuildNumber ? info : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException or IndexOutOfRangeException)
        {
            Report(e);
            return null;
        }
    }

    private void ReadBytes(AsyncValue<BinaryData> step)
    {
        BinaryData? package = null;
        try
        {
            // A missing file throws an IOException, so it ends like a damaged one: deleted, with
            // null as the result.
            var bytes = File.ReadAllBytes(_description.CacheFile);
            if (GetRevision.Value is { } info && BinaryHash.Hash(bytes) == info.Revision)
                package = new BinaryData(bytes, info);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Report(e);
        }

        if (package is null)
            Delete();
        _manager.Stage.Log.Info($"ExternalResource({_description.Id}): cache {(package is null ? "failed" : "completed")}");
        step.Finish(package);
    }

    /// <summary>The game goes on with another copy, so this is no error that the player should see.</summary>
    private void Report(Exception error) =>
        _manager.Stage.Log.Warning($"ExternalResource({_description.Id}): cache: {error.Message}");
}
