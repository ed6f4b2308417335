using Murvel.Shared.Packages;

namespace Murvel.Client.Core;

/// <summary>
/// A package that can be updated without a new build. Of its copies the cached one is preferred, then the game's own, if they
/// are what the server offers; else it is downloaded. Without a server, whatever is there serves.
/// </summary>
public sealed class ExternalResource
{
    private readonly GameManager _manager;
    private readonly BuiltinSource _builtin;
    private readonly CacheSource _cache;
    private readonly RemoteSource _remote;
    private readonly AsyncValue<BinaryData> _resolveResourceData;
    private bool _revisionLogged;
    private bool _builtinGiven;

    public ExternalResource(GameManager manager, AsyncValue<ServerConfig> getServerConfig, ReferencesPackageDescription description)
    {
        (_manager, Description) = (manager, description);
        _builtin = new BuiltinSource(manager, description);
        _cache = new CacheSource(manager, description);
        _remote = new RemoteSource(manager, getServerConfig, description, _cache);
        _resolveResourceData = new(
            Id + "_resolve_resource_data", Resolve, null, _builtin.GetRevision, _remote.GetRevision, _cache.GetRevision);
    }

    public ReferencesPackageDescription Description { get; }

    /// <summary>The game's own copy serves.</summary>
    public bool IsBuiltin => _builtin.GetBytes.Value is { } own && _resolveResourceData.Value == own;

    private string Id => Description.Id;

    /// <summary>
    /// Gives the step that finds a copy. Called again after a copy proved to be damaged, it leads to the next one; when all have
    /// been given, the step is done without a value.
    /// </summary>
    public AsyncValue<BinaryData> ResetResourceDataResolver()
    {
        _resolveResourceData.Value = null;
        _resolveResourceData.Reset();
        return _resolveResourceData;
    }

    /// <summary>Drops the packages' bytes.</summary>
    public void FreeSpaceWithoutReset()
    {
        _builtin.GetBytes.Value = _cache.GetBytes.Value = _remote.GetBytes.Value = _resolveResourceData.Value = null;
        _builtin.GetRevision.Value = _cache.GetRevision.Value = _remote.GetRevision.Value = null;
    }

    private void Resolve(AsyncValue<BinaryData> step)
    {
        var (builtin, remote, cache) = (_builtin.GetRevision.Value, _remote.GetRevision.Value, _cache.GetRevision.Value);
        LogRevisions(builtin, remote, cache);

        if (cache is not null && (remote is null || remote.Revision == cache.Revision) && !_cache.GetBytes.IsDone)
            Take(step, _cache.GetBytes, "_cache_check_loaded", otherwise: ForgetCache);
        else if (!_builtinGiven && (_remote.GetBytes.IsDone || IsOffered(builtin, remote)))
            TakeBuiltin();
        else if (!_remote.GetBytes.IsDone)
            Take(step, _remote.GetBytes, "_remote_check_loaded", otherwise: step.Reset);
        else
            Fail();

        void ForgetCache()
        {
            _cache.GetRevision.Value = null;
            _cache.Delete();
            step.Reset();
        }

        void TakeBuiltin()
        {
            _builtinGiven = true;
            Take(step, _builtin.GetBytes, "_builtin_check_loaded", otherwise: step.Reset);
        }

        void Fail()
        {
            _manager.Stage.Log.Error($"ExternalResource({Id}): failed to unpack all external sources");
            step.Finish(null);
        }
    }

    private bool IsOffered(BinaryInfo? builtin, BinaryInfo? remote) =>
        remote is not null && !Description.NoBuiltin && (builtin is null || builtin.Revision == remote.Revision);

    private void Take(AsyncValue<BinaryData> step, AsyncValue<BinaryData> source, string hook, Action otherwise) =>
        _manager.AsyncDataUpdater.Require(Id + hook, source, () =>
        {
            if (source.Value is { } package)
                step.Finish(package);
            else
                otherwise();
        });

    private void LogRevisions(params ReadOnlySpan<BinaryInfo?> infos)
    {
        if (_revisionLogged)
            return;

        _revisionLogged = true;
        var (builtin, remote, cache) = (Text(infos[0]), Text(infos[1]), Text(infos[2]));
        _manager.Stage.Log.Info($"ExternalResource({Id}): builtin {builtin}, remote {remote}, cache {cache}");

        static string Text(BinaryInfo? info) => info?.Revision.ToString(System.Globalization.CultureInfo.InvariantCulture) ?? "None";
    }
}
