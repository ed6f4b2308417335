namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Lets the player change looks.</summary>
[TypeKey<UseBehaviorBase>("personal_tent")]
public sealed class UsePersonalTentBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        // Awaits CustomizationDialog: open it in barber mode; the first time (FreeCustomizationNotificationShown) explain it in a message.
    }
}
