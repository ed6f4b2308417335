namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Hands out the letters, one a use, and then calls the trader.</summary>
[TypeKey<UseBehaviorBase>("dovecote")]
public sealed class UseDovecoteBehavior(BattleController battle) : UseCollectionBehavior(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        if (target.Building.Collection is { IsCompleted: false })
        {
            base.Open(target);
            return;
        }

        if (Player.DovecoteModel.PopMessage() is { } letter)
        {
            Manager.DialogsManager.Get<DovecoteMessageDialog>()?.Show(letter);
            return;
        }

        if (World.GlobalMapMovement.Events.GetTraderEvent() is { IsVisible: true } visit)
            Player.DovecoteModel.SetLastTraderTs(visit.StartTs);
        // Awaits TraderDialog: open it as the dovecote's; as the gold trader unless the trader's event is visible.
    }
}
