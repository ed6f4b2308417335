/*
 * Handles a use of the canyon altar. Action moves the entrance to the altar, then stops if the
 * feature's requirement isn't met, a wave is active or reserved, or no ladder is found. Otherwise
 * the state of the ladder and the player's part in it lead to one of three ends: the challenge
 * dialog once the config has been requested, the offer to finish a challenge, or the start-failed
 * message with the cooldown. ShowChallenge and ReportFinish are the callbacks of the first two.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Starts a run in the canyon, ends a stale one, or tells why neither is possible.</summary>
[TypeKey<UseBehaviorBase>("canyon_challenge_altar")]
public sealed class UseCanyonChallengeAltarBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    private CanyonChallengeDescription Description => World.References.CanyonChallengeDescription;

    private CanyonLadderManager Ladder => Manager.LadderManager.CanyonLadderManager;

    private ShowMessageNotifyDialog? Message => Dialogs.Get<ShowMessageNotifyDialog>();

    /// <summary>From now on the player enters the canyon at the altar.</summary>
    public void ActivateCheckPoint()
    {
        if (Player.CanyonChallengeModel.IsPlayerAtLocation)
            World.GlobalMapMovement.SetCustomEntranceId(Description.AltarEntrance);
    }

    protected override void Action(IUseTargetController target)
    {
        ActivateCheckPoint();
        if (!Description.FeatureActiveRequirement.Check(Player, World))
        {
            // The notice needs both a level requirement and the altar's own controller; otherwise
            // the refusal is silent.
            if (Description.FeatureActiveRequirement is PlayerLevelRequirement { Level: var level } && target is CanyonChallengeAltarController altar)
                altar.ShowNotify("ui_arena_lvl_locked".ToLocalized(level), NotifyHudType.Neutral);
            return;
        }

        var challenge = Player.CanyonChallengeModel;
        if (challenge.IsWaveActiveOrReserved
            || World.Ladders.GetLadderModelByViewId(World.References.LadderSystem.CanyonLadderViewId) is not { } ladder)
            return;

        var isUnlocked = Ladder.IsUnlockedByLadder(out var cooldown);
        // A null or empty id doesn't count as another ladder. If the current ladder is "b", an id
        // of "a" rules out the start, while "b" or an empty id doesn't.
        var isOfOtherLadder = Ladder.Model.ParticipateLadderId is { Length: > 0 } id && id != ladder.Id;
        if (ladder.State.StateType is LadderStateType.Qualification or LadderStateType.Participation && !isOfOtherLadder)
            Ladder.SendGetConfig(success => ShowChallenge(success, cooldown), silent: false);
        else if (Ladder.Model.IsChallengeStarted || challenge.IsChallengeActive(Player.Vips.Global.IsActive) || isUnlocked)
            Message?.ShowCanyonInactiveFinish(() => Ladder.FinishChallengeWithLadder(ReportFinish));
        else
            Message?.ShowCanyonStartFail(cooldown);
    }

    private void ShowChallenge(bool hasConfig, int cooldown)
    {
        // A failed request and a missing context end in the same message, with the cooldown read
        // before the request was sent.
        if (hasConfig && CanyonChallengeDialogContextFactory.Create(Manager) is { } context)
            Dialogs.Get<CanyonChallengeDialog>()?.Show(context);
        else
            Message?.ShowCanyonStartFail(cooldown);
    }

    private void ReportFinish(bool success)
    {
        if (!success)
            Message?.ShowCanyonFinishFail();
    }
}
