namespace Murvel.Client.Battle.Use.People;

/// <summary>Searches a body.</summary>
[TypeKey<UseBehaviorBase>("character", "player")]
public sealed class UseCharacterBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target)
    {
        TurnTo(target);
        // Awaits LootDialogContext: open it for the character's inventories, closing after "take all", with its name and LootIcon.
        Manager.SoundManager.PlaySound(target.AvatarView.Sounds.LootSound);
    }
}
