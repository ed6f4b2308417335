/*
 * Asks a server for the package's revision, then downloads the bytes, trying one address after
 * another. A download is hashed, handed to CacheSource and only then given out as the result. Both
 * steps finish with null when their tries are used up, and ExternalResource then decides which
 * other copy serves.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The content servers. Their revision is asked first, so that nothing is downloaded twice.</summary>
internal sealed class RemoteSource
{
    private readonly GameManager _manager;
    private readonly AsyncValue<ServerConfig> _getServerConfig;
    private readonly ReferencesPackageDescription _description;
    private readonly CacheSource _cache;

    /// <summary>Index of the next address to download from.</summary>
    private int _requestCounter;

    public RemoteSource(
        GameManager manager, AsyncValue<ServerConfig> getServerConfig, ReferencesPackageDescription description, CacheSource cache)
    {
        (_manager, _getServerConfig, _description, _cache) = (manager, getServerConfig, description, cache);
        GetRevision = new(description.Id + "_remote_revision", AskRevision, null, getServerConfig);
        GetBytes = new(description.Id + "_bytes_remote", Download, null, GetRevision);
    }

    public AsyncValue<BinaryInfo> GetRevision { get; }

    public AsyncValue<BinaryData> GetBytes { get; }

    private string Name => $"ExternalResource({_description.Id})";

    private MaskedLog Log => _manager.RequestManager.Log;

    private int Build => _manager.Settings.BuildNumber;

    private void AskRevision(AsyncValue<BinaryInfo> step)
    {
        // Without an address there is nothing to ask. The null lets ExternalResource accept a
        // cached copy of any revision.
        if (_getServerConfig.Value!.RevisionUrl is not { Length: > 0 } server)
        {
            step.Finish(null);
            return;
        }

        // The error callback only logs; finishing or trying again is left to OnRevision.
        _manager.RequestManager.SendNumericGetRequest(
            new Uri(_description.GetRemoteRevisionUrl(server, Build)),
            revision => OnRevision(step, revision),
            error =>
            {
                if (error.Length > 0)
                    Log.Error($"{Name}: get remote revision error: \"{error}\"");
            });
    }

    private void OnRevision(AsyncValue<BinaryInfo> step, long revision)
    {
        if (step.IsDone)
            return;

        // BinaryInfo holds an int, so -1 or 2147483648 counts as a failed answer.
        if (revision is >= 0 and <= int.MaxValue)
        {
            step.Finish(new BinaryInfo((int)revision, Build));
        }
        else if (!step.TryAgain(1))
        {
            Log.Info($"{Name}: get remote revision failed");
            step.Finish(null);
        }
    }

    private void Download(AsyncValue<BinaryData> step)
    {
        var config = _getServerConfig.Value!;
        // The package's own addresses come first; the common ones serve if it has none.
        var urls = config.ExternalResources.TryGetValue(_description.Id, out var own) && own.Urls.Count > 0
            ? own.Urls
            : config.ExternalResourcesDefaultUrls;
        // With three addresses the runs use 0, 1 and 2, and a fourth fails here. An empty list
        // fails without a request.
        if (_requestCounter >= urls.Count)
        {
            Fail(step);
            return;
        }

        var url = _description.GetRemoteUrlWithRevision(urls[_requestCounter++], Build, GetRevision.Value?.Revision ?? 0);
        _manager.RequestManager.SendGetWWWBytesRequest(
            url,
            bytes => OnBytes(step, bytes, urls.Count),
            error =>
            {
                if (error.Length > 0)
                    Log.Warning($"{Name}: get remote resource error: \"{error}\", url: {url}");
            });
    }

    private void OnBytes(AsyncValue<BinaryData> step, byte[]? bytes, int attempts)
    {
        // An answer that comes after the step is done is dropped.
        if (step.IsDone)
            return;

        if (bytes is { Length: > 0 })
        {
            // The revision is computed from the bytes received, so it agrees with the hash that
            // CacheSource checks on reading.
            var package = new BinaryData(bytes, new BinaryInfo(BinaryHash.Hash(bytes), Build));
            // Write catches disk errors itself, so the package still serves if it can't be stored.
            _cache.Write(package);
            step.Finish(package);
            Log.Info($"{Name}: remote completed");
        }
        else if (!step.TryAgain(attempts - 1))
        {
            Fail(step);
        }
    }

    private void Fail(AsyncValue<BinaryData> step)
    {
        step.Finish(null);
        Log.Info($"{Name}: remote failed");
    }
}
