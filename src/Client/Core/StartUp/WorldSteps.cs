/*
 * Turns the design data and the profile into a running game. The design data passes from
 * CreateReferences through the tests to BuildReferences, whose result sets the quality and the
 * scenes; Create then makes the game, waits for its first save and requires the closing patch
 * notes. If the server's save is to replace the local one, Create stops early and finishes its
 * work on a later run.
 */
using Murvel.Client.Places;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Support;

namespace Murvel.Client.Core;

/// <summary>The steps that make a game out of the design data and the profile.</summary>
internal sealed class WorldSteps(GameManager game, StartUpGraph graph)
{
    private readonly FinePatchNoteHelper _finePatchNotes = new(game);
    /// <summary>
    /// Carries the news of a server save from one run of Create to the next.
    /// </summary>
    private bool _needSendRestoreOnCreate;

    public void CreateReferences(AsyncValue<References> step)
    {
        step.Finish(graph.UnpackRepositories.Value);
        // The step holds the data by now, so the repository can let go of its own.
        graph.FreeSpaceOfReferences();
    }

    public void CreateAbTests(AsyncValue<AbTestsModel> step)
    {
        var saved = graph.GetProfileData.Value!.Player.AbVariations;
        var tests = new AbTestsModel(saved, graph.GetCreateReferences.Value!, graph.GetUserPersonalConfig.Value!.AbGroups);
        foreach (var (salt, variation) in tests.SaltToVariation)
            game.CrashReporting.SetUserMetadata(salt, variation);
        step.Finish(tests);
    }

    public void BuildReferences(AsyncValue<References> step)
    {
        if (game.Settings.Design is { } loaded)
        {
            step.Finish(loaded);
            return;
        }

        var (references, abTests) = (graph.GetCreateReferences.Value!, graph.GetAbTestsModel.Value!);
        var isServers = game.Settings.ServersDesign is not null;
        // No test changes anything, so the data can be used as it is, without another reading.
        if (isServers && abTests.AbVariations.Count == 0)
        {
            step.Finish(references);
            return;
        }

        TaskUtils.Run(game.Settings.Development, () =>
        {
            try
            {
                // The server's design is read again, so the tests are applied to a fresh copy and
                // not to the data already handed out.
                if (isServers)
                    references = graph.ReadDesignAnew();
                references.InitNames(CarriedNames.Read());
                references.InitReferencesFromRepository(abTests);
                // Both steps now hold the same data, set before Finish lets the dependent steps
                // run.
                graph.GetCreateReferences.Value = references;
                step.Finish(references);
            }
            catch (Exception e)
            {
                // The step stays open after an error, so no game is made from half-built data.
                game.Stage.Log.Exception(e);
            }
        });
    }

    public void ChooseQuality(AsyncValue step)
    {
        game.ChooseQuality(graph.GetReferences.Value!);
        step.Finish();
    }

    public void InitScenes(AsyncValue step)
    {
        game.LogMemory("references");
        game.GameSceneManager.Init(game, graph.GetReferences.Value!);
        step.Finish();
    }

    /// <summary>Ends once the game has been saved for the first time.</summary>
    public void Create(AsyncValue step)
    {
        if (graph.GetProfileData.Value is not { } profile)
            return;

        if (graph.GetServerSaveReloadResult.Value)
        {
            _needSendRestoreOnCreate = true;
            game.CryptoManager.LoadProgress(game.PlayerUid, game.PlayerAuth);
            // The step isn't finished: loading the other progress has to lead to another run.
            return;
        }

        var restore = _needSendRestoreOnCreate ? game.SaveSyncManager.SendSetRestore() : null;
        // Cleared once used, so the restore is sent for one creation and not for later ones.
        _needSendRestoreOnCreate = false;
        game.CreateGame(profile, step);
        if (restore is null)
            WaitForSave();
        else
            game.AsyncDataUpdater.Require("on_get_set_restore", restore, WaitForSave);

        void WaitForSave()
        {
            // The restore may be answered late; the save is awaited only while the step is still
            // under way.
            if (step.IsAcquired)
                game.CryptoManager.WaitSaveComplete(CreateEnd);
        }

        void CreateEnd()
        {
            // Finished before the game runs, which frees the steps that wait for the player.
            step.Finish();
            game.Run(game.PrewarmWindows());
            _ = IslandShape.GrowAsync(game.RunningWorld.References);
            game.AsyncDataUpdater.Require(graph.ShowFinePatchNotesDeps);
        }
    }

    public void ShowFinePatchNotes(AsyncValue step)
    {
        game.LogInfo("step ShowFinePatchNotes");
        _finePatchNotes.ShowFinePatchNotes(graph.GetReferences.Value!.PatchNotes, game.OpenStartScene);
        step.Finish();
    }
}
