/*
 * Records runs through the spirit cave in Model and reports them to the server. The constructor
 * hooks the cave's events: rooms and abilities go into the model, and cancel or finish closes the
 * run and hands it to FinishBackgroundManager. TryStartSpiritCave goes the other way: it gets a
 * finished run sent first, then starts a new one, and only then activates the cave. Both requests
 * go through the base class, which allows one at a time.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Challenges;

/// <summary>Lets the runs through the spirit cave count for its ladder.</summary>
public sealed class SpiritCaveLadderManager : ChallengeLadderManager
{
    private readonly SpiritCaveModel _cave;

    public SpiritCaveLadderManager(AbstractLadderManager ladders, LadderSpiritCaveChallengePlayerData data)
        : base(ladders, ladders.World.Player.SpiritCaveModel.SpiritCaveLadderViewId,
            ladders.Line.Manager.IngameMaintenance.UseCases.SpiritCaveChallenge)
    {
        World.Ladders.SetLadderChallengeModel(Model = new LadderSpiritCaveChallengeModel(data, World));
        FinishBackgroundManager = new SpiritCaveLadderFinishBackgroundManager(this, ladders.Line);
        _cave = World.Player.SpiritCaveModel;
        ListenToRun();
    }

    public LadderSpiritCaveChallengeModel Model { get; }

    public SpiritCaveLadderFinishBackgroundManager FinishBackgroundManager { get; }

    /// <summary>The last run that counted; whoever shows it clears it.</summary>
    public SpiritCaveLadderChallengeFinishModel? LastLadderChallengeFinishModel { get; set; }

    protected override bool IsConfigured => Model.IsConfigured;

    protected override bool IsFinished => Model.IsChallengeFinished;

    protected override bool IsComplete => Model.IsComplete;

    public LadderModel? GetSpiritCaveLadderModel() => Ladder;

    /// <summary>Opens the cave, once the server has the last run and has started the next.</summary>
    public void TryStartSpiritCave()
    {
        // With no finished run waiting, a challenge that is already configured calls back at once,
        // without a request.
        if (!IsFinished)
        {
            StartChallenge(OnStarted);
            return;
        }

        // SendFinish passes no wait delay and so shows no waiting itself; this lock does, until
        // OnLastRunSent removes it.
        Manager.IngameMaintenance.AddActionInProgress(UseCase, delay: 0);
        // During a push a request is pending and FinishChallenge would answer false, so the player
        // joins the running push instead.
        if (FinishBackgroundManager.IsPushing)
            FinishBackgroundManager.AddOnPushCompleteCallback(OnLastRunSent);
        else
            FinishChallenge(OnLastRunSent);
    }

    protected override void SendStart(LadderModel ladder, bool isRunning, Action<bool>? callback) => Request(
        CommandType.spirit_cave_challenge_start, "create SpiritCave ladder config", null, 0, reply =>
    {
        // A config without a multiplier for the ladder's division counts as a failed start. With
        // multipliers for 1 to 3 and a ladder in division 4, the callback gets false and the model
        // isn't touched.
        var data = JsonToData.Deserealize<LadderSpiritCaveConfigData>(reply.GetNode("config"));
        if (!data.MobsConfig.Multipliers.Exists(multiplier => multiplier.Division == ladder.Division))
            return false;

        Model.SetConfig(new LadderSpiritCaveConfigModel(data), ladder.Division);
        Model.StartChallenge(reply.Text("challenge_id"), Now, isRunning, ladder.Id);
        return true;
    }, callback);

    protected override void SendFinish(Action<bool>? callback)
    {
        // Closed before it is serialized, so the server gets the closed record. If sending fails,
        // the record stays, and the base class can send it again without another start.
        Model.CloseChallenge();
        // A run counts only with a score above 0, if the ladder was active for it, is running now
        // and is still the same one. Otherwise the previous value stays. It is set before the
        // server has answered.
        if (Model is { Score: > 0, LadderWasActive: true } && Ladder is { State.IsRunning: true } ladder
            && ladder.Id == Model.ParticipateLadderId)
            LastLadderChallengeFinishModel = new SpiritCaveLadderChallengeFinishModel(Model.Score);

        var state = Serialize(DataToJsonGen.SerializeLadderSpiritCaveChallengeStateData, Model.GetChallengeState());
        Request(CommandType.spirit_cave_challenge_end, "end SpiritCave challenge", state, null, _ =>
        {
            // The content of the reply isn't read. The reset comes before the callback, so
            // OnLastRunSent starts the next run on an emptied model.
            Model.Reset();
            return true;
        }, callback);
    }

    /// <summary>
    /// Called once, by the constructor. A second call would add each handler again and record rooms
    /// and abilities twice.
    /// </summary>
    private void ListenToRun()
    {
        _cave.OnRoomStart += () =>
        {
            Manager.LogInfo("[ROOM START]");
            Model.StartRoom(_cave.RoomIndex, Now);
        };
        _cave.OnRoomComplete += () =>
        {
            Manager.LogInfo("[ROOM COMPLETE]");
            Model.FinishRoom(true, Now);
        };
        _cave.Abilities.OnAbilityLearned += ability =>
        {
            Manager.LogInfo("[Spirit Cave Ladder] Ability learned");
            Model.AddAbility(ability);
        };
        _cave.OnCancel += () => EndRun("[SPIRIT CAVE CANCEL]");
        _cave.OnFinish += () => EndRun("[SPIRIT CAVE FINISH]");
    }

    private void EndRun(string reason)
    {
        Manager.LogInfo(reason);
        // Must come before SendFinish, which returns without sending while the model isn't
        // finished.
        Model.FinishChallenge();
        FinishBackgroundManager.SendFinish();
    }

    private void OnLastRunSent(bool success)
    {
        Manager.IngameMaintenance.RemoveActionInProgress(UseCase);
        if (success)
            StartChallenge(OnStarted);
        else
            ShowError("ui_server_warning_header_canyon_finish", "ui_server_warning_description_canyon_finish");
    }

    private void OnStarted(bool success)
    {
        // Even after a successful start the cave stays shut while the ladder is in preview; the
        // player is shown when that phase ends.
        if (!success)
            ShowError("ui_server_warning_header_canyon_start", "ui_server_warning_description_canyon_start");
        else if (Ladder?.State is { StateType: LadderStateType.Preview } preview)
            Manager.DialogsManager.Get<SpiritCaveLadderNotifyDialog>()?.Show(new LadderNotStartedHubNotify(preview.EndTs));
        else
            _cave.Activate();
    }

    private void ShowError(string header, string description) =>
        Manager.SystemMessageDialog.ShowSystemError(header, description, null, null, "ui_ok_button");
}

/// <summary>The score of a run that counted.</summary>
public sealed record SpiritCaveLadderChallengeFinishModel(int Score)
{
    public void Show(GameManager manager)
    {
        // If the ladder has gone in the meantime, nothing is shown.
        if (manager.LadderManager.SpiritCaveLadderManager.GetSpiritCaveLadderModel() is { } ladder)
            manager.DialogsManager.Get<LadderChallengeFinishDialog>()?.Show(Score, ladder);
    }
}
