/*
 * Starts a room of the cave from its altar. Action passes the altar's room number to UseAltar,
 * which asks the ladder manager to start the challenge and goes on in the callback. There
 * StartRoom activates the altar if the run counts, and otherwise shows the notice that
 * ExplainRefusal picks. A direct call of UseAltar skips the altar's CheckUse.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Starts a room of the spirit cave, if the run still counts.</summary>
[TypeKey<UseBehaviorBase>("spirit_cave_altar")]
public sealed class UseSpiritCaveAltarBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsSingleTap() => false;

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    private SpiritCaveLadderManager Ladder => Manager.LadderManager.SpiritCaveLadderManager;

    public void UseAltar(int roomNumber) => Ladder.StartChallenge(success =>
    {
        if (success && Ladder.GetSpiritCaveLadderModel() is { } ladder)
            StartRoom(ladder, roomNumber);
        else
            Dialogs.Get<ShowMessageNotifyDialog>()?.ShowCanyonStartFail(0);
    });

    protected override void Action(IUseTargetController target)
    {
        if (target is SpiritCaveAltarController altar && altar.CheckUse())
            UseAltar(altar.RoomNumber);
    }

    private void StartRoom(LadderModel ladder, int roomNumber)
    {
        // The switch binds tighter than &&, so the states matter only if the player takes part in
        // this very ladder. In Qualification and Participation LadderWasActive decides; Preview
        // doesn't count, and the remaining states do.
        var counts = Ladder.Model.ParticipateLadderId == ladder.Id && ladder.State.StateType switch
        {
            LadderStateType.Qualification or LadderStateType.Participation => Ladder.Model.LadderWasActive,
            var state => state != LadderStateType.Preview,
        };
        if (counts)
            Player.SpiritCaveModel.ActivateAltar();
        else
            Dialogs.Get<SpiritCaveLadderNotifyDialog>()?.Show(ExplainRefusal(ladder, roomNumber));
    }

    private ISpiritCaveLadderNotify ExplainRefusal(LadderModel ladder, int roomNumber)
    {
        var (isPreview, endTs) = (ladder.State.StateType == LadderStateType.Preview, ladder.State.EndTs);
        // The order matters: another ladder comes first, then the preview. What remains is a run
        // on this ladder whose LadderWasActive is false.
        return Ladder.Model.ParticipateLadderId != ladder.Id ? new LadderFinishedNotify(endTs, roomNumber, !isPreview)
            : isPreview ? new LadderNotStartedRoomNotify(endTs, roomNumber)
            : new LadderStartedButNeedRestartSpiritCaveNotify(endTs, roomNumber);
    }
}
