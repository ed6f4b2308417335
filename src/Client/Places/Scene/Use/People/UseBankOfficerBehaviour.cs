using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Greets an officer of the bank, who has no business with the player.</summary>
[TypeKey<UseBehaviorBase>("bank_officer")]
public sealed class UseBankOfficerBehaviour(BattleController battle) : UseBehaviorBase(battle)
{
    protected override void Action(IUseTargetController target)
    {
    }
}
