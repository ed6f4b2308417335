/*
 * Variant of the loot behaviour in which a tool of the player's replaces the usual lock check. The
 * base class runs the whole opening and calls the two overrides here, before the unlocking and
 * after it.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Breaks a chest open with the one tool that can, and wears the tool.</summary>
[TypeKey<UseBehaviorBase>("locked_chest")]
public sealed class UseLockedLootObjectBehavior(BattleController battle) : UseLootObjectBehavior(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.DefaultSprite;

    protected override bool CheckLocks(LootObjectModel loot)
    {
        if (loot.FindUnlockTool(PlayerModel) is not null)
            return true;

        NotifyRequiredTool(World.References.InventoryStacks[loot.Description.UnlockRequirementStackId]);
        return false;
    }

    /// <summary>
    /// The base doesn't call this for a chest that is already unlocked, so reopening one costs no
    /// wear.
    /// </summary>
    protected override void OnUnlocked(LootObjectModel loot) => loot.WearUnlockTool(PlayerModel);
}
