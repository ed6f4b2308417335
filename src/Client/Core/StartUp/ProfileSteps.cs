using Murvel.Shared.Data;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Client.Core;

/// <summary>The steps that read the saved profile.</summary>
internal sealed class ProfileSteps(GameManager game, StartUpGraph graph)
{
    public void ReadLocalSave(AsyncValue<RawNode> step)
    {
        game.CryptoManager.Init(game, new SaveFolder(game.Stage.Folders.Persistent));
        var saves = game.CryptoManager.LocalSaveSystem;
        var preferences = game.Stage.Preferences;
        if (preferences.GetInt(GameManager.ResetProgressKey) == 1 || game.Settings.Development.SaveReset)
        {
            game.LogInfo("Player initiated reset progress");
            game.Lobby.SaveReset = true;
            game.AccountFile.Delete();
            saves.DeleteAll(); // First: were the game to end in between, an older save that is left would be taken for the progress.
            preferences.DeleteAll();
            preferences.Save();
        }

        var tree = saves.SearchLastSaveData(out var text);
        game.SaveSyncManager.StoreLocalSdat(text);
        step.Finish(tree);
    }

    /// <summary>On failure the player is told why, and the step stays open: nothing is overwritten.</summary>
    public void ReadProfile(AsyncValue<ProfileData> step)
    {
        step.Value = null;
        try
        {
            var (reloaded, local) = (game.Lobby.ReloadData, graph.GetLocalSave.Value);
            game.Lobby.ReloadData = graph.GetLocalSave.Value = null;
            if ((reloaded ?? local) is not { } tree)
                return;

            var profile = reloaded is null ? ReadNewest(tree) : CreateProfileData(tree);
            game.AuthenticationManager.MergeUidHistory(profile.Player.UidHistory);
            step.Finish(profile);
        }
        catch (Exception e)
        {
            game.Stage.Log.Exception(e);
        }
    }

    /// <summary>A save may be whole JSON and yet no profile. Then an older one has to do, unless a newer game has written it.</summary>
    private ProfileData ReadNewest(RawNode tree)
    {
        Exception? first = null;
        for (var save = tree; save is not null;)
        {
            var hasVersion = LocalSaveSystem.DataVersionOf(save) is not null;
            try
            {
                return CreateProfileData(save);
            }
            catch (Exception e) when (!(e is MigrationDataException && hasVersion) && e is not OutOfMemoryException)
            {
                first ??= e;
                game.Stage.Log.Error($"a save is no profile: {e}");
                save = game.CryptoManager.LocalSaveSystem.SearchOlderSaveData(out var text);
                game.SaveSyncManager.StoreLocalSdat(text);
            }
        }

        throw first!;
    }

    private ProfileData CreateProfileData(RawNode tree)
    {
        var player = tree.GetNode("player", noFail: true);
        if (player?.Text("uid") is { Length: > 0 } uid)
            game.CrashReporting.SetUid(uid);
        CheckBuildVersion(player?.GetNode("data_version", noFail: true)?.Text("build_version"));
        return ProfileDataHelper.ConvertJsonToProfileData(tree);
    }

    private void CheckBuildVersion(string? saved)
    {
        var running = game.Settings.BuildVersion;
        if (!string.IsNullOrEmpty(saved) && new Version(saved) > new Version(running))
            throw new MigrationDataException($"Migration error: downgrade build version detected (save \"{saved}\", app \"{running}\")");
    }
}
