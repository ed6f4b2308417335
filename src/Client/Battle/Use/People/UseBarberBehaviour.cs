namespace Murvel.Client.Battle.Use.People;

/// <summary>Visits the barber.</summary>
[TypeKey<UseBehaviorBase>("barber")]
public sealed class UseBarberBehaviour(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target)
    {
        // Awaits CustomizationDialog: add 1 to the resource "barber_visited", and open it in barber mode.
    }
}
