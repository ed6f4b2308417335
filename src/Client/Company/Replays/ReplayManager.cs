using System.Globalization;
using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Company;

/// <summary>
/// Records the player's assaults, uploads the replays one at a time until the server has them all, and fetches those of others to watch.
/// </summary>
public sealed partial class ReplayManager(ServerLine line, World world) : IGamePart
{
    /// <summary>Looks for a missing file; after so many it is given up until the game is started again.</summary>
    private const int MaxAccessesToFile = 9;

    private readonly Dictionary<string, int> _accessesToFile = [];

    private SaveReplayRequestScope? _request;
    private (SaveReplayRequestData Request, byte[] Bytes)? _stash;
    private double _updateTs;

    [GeneratedRegex(@"^r[0-9a-f]{8}\.rasf$")]
    private static partial Regex FileNamePattern { get; }

    private ReplayModel Replay => world.Player.Replay;

    private long Revision => world.Player.DemandingSave.CurrentRevision;

    private string Folder => line.Manager.Stage.Folders.Persistent;

    public void StartRecordingAssault(AssaultData assault) => Replay.StartRecordingAssault(world.TsNow, assault);

    /// <summary>Keeps the replay until the server has it. Without a recording it does nothing.</summary>
    public void StopRecordingAssault()
    {
        if (Replay.AssaultRecorder is null)
            return;

        var request = new SaveReplayRequestData
        {
            FileName = $"r{Guid.NewGuid().ToString("N")[..8]}.rasf",
            Key = Replay.AssaultId,
            ReplayTs = world.TsNow.Now,
            ReplayRevision = Revision,
        };
        var (bytes, text) = Replay.StopRecordingAssault();
        Replay.AddSaveRequest(request);
        TryWithFile(request, path => File.WriteAllText(path, text));
        _stash = (request, bytes);
    }

    public void OnFrame()
    {
        if (_request is not null || !line.Manager.ClanPvPManager.IsPvPInited || world.TsNow.Now <= _updateTs)
            return;

        _updateTs = world.TsNow.Now + ChooseDelay();
        UpdateRequests();
    }

    /// <summary>Starts the next upload, unless one is on its way.</summary>
    public void UpdateRequests()
    {
        if (_request is not null)
            return;

        if (_stash is var (recorded, replay))
        {
            TryCreateSaveReplayRequest(recorded, replay);
            return;
        }

        foreach (var lost in Replay.GetSaveRequests().Where(request => request.FileLost))
            LookForFile(lost);
        var next = Replay.GetSaveRequests().FirstOrDefault(request => !request.FileLost);
        if (next is null)
            return;

        byte[] bytes = [];
        if (TryWithFile(next, path => bytes = Convert.FromBase64String(File.ReadAllText(path))))
            TryCreateSaveReplayRequest(next, bytes);
        else
            next.FileLost = true;
    }

    /// <param name="callback">Gets the ids in the server's order, or null without an answer.</param>
    public void RequestGetReplayList(string assaultId, Action<List<string>?> callback) => line.Post(
        line.Urls.ReplaysUrl, CommandType.get_replay_list, new() { ["key"] = assaultId },
        (_, reply) => callback(Accept(reply) ? reply.GetStringList("replay_ids") : null), log: true);

    /// <param name="callback">Gets the id and the replay as Base64 text, or null without one.</param>
    public void RequestGetReplay(string replayId, Action<string, string?> callback) => line.Post(
        line.Urls.ReplaysUrl, CommandType.get_replay, new() { ["replay_id"] = replayId },
        (_, reply) => callback(replayId, Accept(reply) ? reply.Text("replay_data") : null), log: true);

    /// <summary>Drops the upload in progress, so that the next one can start.</summary>
    public void FinishRequest() => _request = null;

    public void Dispose()
    {
        FinishRequest();
        _stash = null;
    }

    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);

    /// <summary>Seconds.</summary>
    private int ChooseDelay() => line.Manager.Stage.Random.Range(10, 15);

    private bool Accept(RawNode reply)
    {
        if (!reply.IsOk())
            line.Log.Error("ReplayManager: error: " + reply.Text("error"));
        return reply.IsOk();
    }

    private void LookForFile(SaveReplayRequestData lost)
    {
        var name = lost.FileName ?? "";
        _accessesToFile[name] = _accessesToFile.GetValueOrDefault(name) + 1;
        if (_accessesToFile[name] <= MaxAccessesToFile && FileNamePattern.IsMatch(name))
            lost.FileLost = !File.Exists(Path.Combine(Folder, name));
    }

    /// <summary>The name comes out of the profile, which others may have written: it must not lead out of the folder.</summary>
    private bool TryWithFile(SaveReplayRequestData request, Action<string> action)
    {
        if (!FileNamePattern.IsMatch(request.FileName ?? ""))
            return false;

        try
        {
            action(Path.Combine(Folder, request.FileName!));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            line.Log.Exception(e);
            return false;
        }
    }

    private void TryCreateSaveReplayRequest(SaveReplayRequestData request, byte[] bytes)
    {
        // The server only takes replays of raids whose outcome it knows.
        if (world.Player.ClanPvP.TryGetActiveAssault(request.Key ?? "") is { IsChangesDelivered: false })
            return;

        _stash = null;
        _request = new SaveReplayRequestScope(
            request, world.Player, line.Urls.ReplaysUrl,
            new()
            {
                ["key"] = request.Key ?? "",
                ["revision"] = Text(request.ReplayRevision),
                ["ts"] = Text(request.ReplayTs),
                ["request_revision"] = Text(Revision),
                ["request_ts"] = Text(world.TsNow.Now),
                ["build_number"] = line.BuildNumber,
                ["length"] = Text(bytes.Length),
                ["checksum"] = Text(BinaryHash.Hash(bytes)),
            },
            new() { ["data"] = bytes });
        SendRequest(_request);
    }

    private void SendRequest(SaveReplayRequestScope scope)
    {
        if (_request == scope)
        {
            line.Post(
                scope.UrlServer, CommandType.save_replay, scope.Data.ToDictionary(field => field.Key, string? (field) => field.Value),
                (arrived, reply) => OnReply(scope, arrived, reply), files: scope.BinaryData);
        }
    }

    private void OnReply(SaveReplayRequestScope scope, bool arrived, RawNode reply)
    {
        if (_request != scope)
            return;

        if (Accept(reply))
        {
            TryWithFile(scope.RequestData, File.Delete);
            Replay.SetSaveRequestDone(scope.RequestData);
            FinishRequest();
        }
        else if (arrived)
        {
            // It may be refused for long, so the others go first.
            Replay.PostponeSaveRequest(scope.RequestData);
            FinishRequest();
            _updateTs = world.TsNow.Now + ChooseDelay();
        }
        else
        {
            line.Manager.RequestManager.Timeout.SetNextTimeoutStage();
            line.Later(ChooseDelay(), () => SendRequest(scope));
        }
    }
}
