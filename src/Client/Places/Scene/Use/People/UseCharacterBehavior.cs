using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Searches a body.</summary>
[TypeKey<UseBehaviorBase>("character", "player")]
public sealed class UseCharacterBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    protected override void Action(GameCharacterController target)
    {
        TurnTo(target);
        var body = target.Model;
        Manager.DialogsManager.ShowFullscreenDialog(
            LootDialogContext.ForLoot(body.Inventories, body.LocalizedName, target.AvatarView.LootIcon, body));
        Manager.SoundManager.PlaySound(target.AvatarView.Sounds.LootSound);
    }
}
