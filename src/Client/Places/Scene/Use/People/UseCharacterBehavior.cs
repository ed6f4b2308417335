/*
 * Opens the loot dialog on a character's inventories and plays its loot sound. Verb and picture
 * ask IsBody first, so that only the dead are offered as loot.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Searches a body.</summary>
[TypeKey<UseBehaviorBase>("character", "player")]
public sealed class UseCharacterBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override string GetVerb(IUseTargetController target) => IsBody(target) ? "ui_hud_take" : base.GetVerb(target);

    public override UseSprites GetPicture(IUseTargetController target) => IsBody(target) ? UseSprites.LootSprite : UseSprites.DefaultSprite;

    protected override void Action(GameCharacterController target)
    {
        TurnTo(target);
        var body = target.Model;
        // Title and icon come from the character, which is also passed itself, unlike with a
        // chest.
        Manager.DialogsManager.ShowFullscreenDialog(
            LootDialogContext.ForLoot(body.Inventories, body.LocalizedName, target.AvatarView.LootIcon, body));
        Manager.SoundManager.PlaySound(target.AvatarView.Sounds.LootSound);
    }

    /// <summary>
    /// False for null, for the living and for targets that are no characters, so callers need no
    /// check before it.
    /// </summary>
    private static bool IsBody(IUseTargetController target) => target is GameCharacterController { Model.IsDead: true };
}
