/*
 * Each public method checks the switch for its own moment on the global map and then passes a
 * location to the shared TryShowFboDialog. The start of a movement uses the last location, while
 * the other two use the current one. The tutorial's flag is shared by all three, so whichever
 * succeeds first rules out the others.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Shop;

/// <summary>Opens the offer for a first purchase, once in a player's life.</summary>
public static class ShopV2FboHelper
{
    /// <returns>Whether it was opened.</returns>
    public static bool TryShowFboDialogOnStartMovementOnGlobalMap(GameManager manager) =>
        manager.RunningWorld.References.ShopV2Common.ShowFboOnStartMovementOnGlobalMap
        && TryShowFboDialog(manager, manager.RunningWorld.GlobalMapMovement.LastGlobalMapLocationDescription?.Id);

    /// <inheritdoc cref="TryShowFboDialogOnStartMovementOnGlobalMap"/>
    public static bool TryShowFboDialogOnLoadGlobalMap(GameManager manager) =>
        manager.RunningWorld.References.ShopV2Common.ShowFboOnLoadGlobalMap
        && TryShowFboDialog(manager, manager.RunningWorld.GlobalMapMovement.GlobalMapLocationDescription?.Id);

    /// <inheritdoc cref="TryShowFboDialogOnStartMovementOnGlobalMap"/>
    public static bool TryShowFboDialogOnExitFromLocationToGlobalMap(GameManager manager) =>
        manager.RunningWorld.References.ShopV2Common.ShowFboOnExitFromLocationToGlobalMap
        && TryShowFboDialog(manager, manager.RunningWorld.GlobalMapMovement.GlobalMapLocationDescription?.Id);

    private static bool TryShowFboDialog(GameManager manager, string? locationId)
    {
        var world = manager.RunningWorld;
        var rules = world.References.ShopV2Common;
        // A null tutorial or a missing requirement counts as a refusal. An empty location in the
        // rules lets any location pass; otherwise the ids have to be equal.
        if (world.Tutorial is not { TutorialOfferShown: false, GlobalMapEnteredAfterHardTutorial: true }
            || rules.FirstBuyOfferPopupRequirement?.Check(world.Player, world) != true
            || (rules.ShowFboGlobalMapLocationId.Length > 0 && rules.ShowFboGlobalMapLocationId != locationId))
            return false;
        // Set before the pack is looked up, so the chance is used up even if there is none and the
        // result is false.
        world.Tutorial.TutorialOfferShown = true;
        var pack = world.Player.ShopV2Model.GetFboPack();
        manager.ShowPack(pack, "special_offer", "context_offer_logic");
        return pack is not null;
    }
}
