/*
 * Turns a creature into a defender of the player. Check compares its cost with the points the
 * player has left, and Action adds it through the player's Taming.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Wins a creature over as a defender.</summary>
[TypeKey<UseBehaviorBase>("defend")]
public sealed class UseDefendBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override string GetVerb(IUseTargetController target) => "ui_hud_use";


    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.DefendSprite;

    protected override bool Check(GameCharacterController target)
    {
        var cost = target.Model.Taming.MobRelationCost;
        // Having just enough will do: for a cost of 3, 3 points pass, while 2 bring up the message
        // with the 3 in it.
        if (PlayerModel.Taming.RemainingMobRelationAmount >= cost)
            return true;

        Notify("ui_spirit_points_required".ToLocalized(cost));
        return false;
    }

    protected override void Action(GameCharacterController target)
    {
        // A creature whose last hit came from the player isn't won over, and nothing is said.
        if (target.Model.LastHit.Attacker != PlayerModel)
            PlayerModel.Taming.AddDefender(target.Model);
    }
}
