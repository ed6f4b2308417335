/*
 * Mirrors the waves of the arena's challenge into a ladder challenge model and exchanges it with
 * the server. SendGetConfig may fetch the scores for a preview; SendStart gets them for the run
 * and starts it. The events of _challenge then report the waves, and FinishChallengeWithLadder
 * ends the run, while SendFinish sends its state and clears the model. Both replies with scores
 * pass through SetConfig.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>Lets the runs in the arena count for its ladder.</summary>
public sealed class CanyonLadderManager : ChallengeLadderManager
{
    /// <summary>Seconds.</summary>
    private const float WaitDelay = 2;

    private const string ConfigPurpose = "create canyon ladder config";

    private readonly CanyonChallengeModel _challenge;

    public CanyonLadderManager(AbstractLadderManager ladders, LadderCanyonChallengePlayerData data)
        : base(ladders, ladders.World.References.LadderSystem.CanyonLadderViewId,
            ladders.Line.Manager.IngameMaintenance.UseCases.CanyonChallenge)
    {
        World.Ladders.SetLadderChallengeModel(Model = new LadderCanyonChallengeModel(data, World));
        _challenge = World.Player.CanyonChallengeModel;
        // The wave number is read when the event comes, not when the handler is added. A cancelled
        // wave is finished too, but with false.
        _challenge.OnWaveStart += () => Model.StartWave(_challenge.WaveNumber, Now);
        _challenge.OnWaveComplete += () => Model.FinishWave(true, Now);
        _challenge.OnWaveCancel += () => Model.FinishWave(false, Now);
    }

    public LadderCanyonChallengeModel Model { get; }

    /// <summary>
    /// Scores fetched by SendGetConfig are marked as a preview and don't count here; those that
    /// come with a start do.
    /// </summary>
    protected override bool IsConfigured => Model.GotNonPreviewConfig;

    protected override bool IsFinished => Model.IsChallengeFinished;

    protected override bool IsComplete => Model.IsComplete;

    /// <param name="seconds">Until a season that is announced begins.</param>
    public bool IsUnlockedByLadder(out int seconds)
    {
        // No ladder gives 0 seconds and a locked arena, as a comparison with null is false. A
        // preview that ends in 59.5 seconds gives 59, and the last part of a second gives 0, which
        // GotArenaLadderCooldown takes for no wait.
        var state = RequireLadder()?.State;
        seconds = state?.StateType == LadderStateType.Preview ? (int)Math.Max(0, state.EndTs - Now) : 0;
        return state?.StateType > LadderStateType.Preview;
    }

    /// <summary>The player could fight, were it not for the wait.</summary>
    public bool GotArenaLadderCooldown(out int seconds) =>
        !IsUnlockedByLadder(out seconds) && seconds > 0
        && World.References.CanyonChallengeDescription.FeatureActiveRequirement.Check(World.Player, World);

    /// <summary>Gets the programme and the scores, to show them before a run.</summary>
    public void SendGetConfig(Action<bool>? callback, bool silent)
    {
        // While a request is pending the callback gets false at once; with a config already here
        // it gets true, and nothing is sent.
        if (IsRequestPending || Model.GotConfig)
        {
            callback?.Invoke(!IsRequestPending);
        }
        else
        {
            Request(
                CommandType.canyon_challenge_get_config, ConfigPurpose, null, silent ? null : WaitDelay, reply => SetConfig(reply, true), callback);
        }
    }

    /// <summary>Ends the run. The arena is free for the next once the server has it.</summary>
    public void FinishChallengeWithLadder(Action<bool>? callback)
    {
        // Only the ladder's model is finished here. The inherited FinishChallenge reports the
        // outcome, and on failure _challenge isn't finished.
        Model.FinishChallenge();
        FinishChallenge(success =>
        {
            if (success)
                _challenge.FinishChallenge();
            callback?.Invoke(success);
        });
    }

    protected override void SendStart(LadderModel ladder, bool isRunning, Action<bool>? callback) => Request(
        CommandType.canyon_challenge_start, "start canyon challenge", null, WaitDelay, reply =>
    {
        var isValid = TryApply(ConfigPurpose, reply, _ => SetConfig(reply, false)); // Without scores the run begins all the same.
        Model.StartChallenge(reply.Text("challenge_id"), Now, isRunning, ladder.Id);
        return isValid;
    }, callback);

    protected override void SendFinish(Action<bool>? callback)
    {
        Model.CompleteChallenge();
        // Serialized after CompleteChallenge, so that the state reflects it. The model is reset
        // only in the reply handler, so a failed request leaves the run in it.
        var state = Serialize(DataToJsonGen.SerializeLadderCanyonChallengeStateData, Model.GetChallengeState());
        Request(CommandType.canyon_challenge_end, "end canyon challenge", state, WaitDelay, _ =>
        {
            Model.Reset();
            return true;
        }, callback);
    }

    private bool SetConfig(RawNode reply, bool isPreview)
    {
        var data = JsonToData.Deserealize<LadderCanyonConfigData>(reply.GetNode("scores_config"));
        // Checked before anything is changed, so scores with a missing wave leave the preset and
        // the old config as they were.
        if (LadderCanyonConfigModel.FindMissingWave(data, World.References) is { } missing)
        {
            GameLog.Error($"not found config for wave number:{missing}");
            return false;
        }

        var presetId = reply.Text("preset_id");
        _challenge.SetPresetId(presetId);
        var config = new LadderCanyonConfigModel(presetId, data);
        Model.SetConfig(config, isPreview, data.MobsConfig.Bosses.Select(boss => boss.Id).OfType<string>());
        return true;
    }
}
