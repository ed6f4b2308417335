/*
 * Passes the contacts of a trigger on to the splash emitters of characters, whose flag
 * WaterSplashManager reads in its update. Init sets this up only if the location both forces water
 * and hides its plane.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Water with a shape of its own, for locations that have water but show no water plane.</summary>
public sealed class LocationWaterSurfaceController : LocationDecorController
{
    [Authored] private TriggerEventManager _triggerEventManager;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        if (location.Description is not { ForcedWaterEnabled: true, DisableWaterVisual: true })
            return;
        // This holds for the whole battle: emitters outside shaped water stop splashing, even
        // below the height of the water plane.
        battleController.WaterSplashManager.SetUseWaterSurface();
        _triggerEventManager.Owner.SetActive(true);
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnContactsChanged);
    }

    /// <summary>Whoever stands in it is told first.</summary>
    public override void Dispose()
    {
        _triggerEventManager.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Static, because LocationWaterMeshLinkSurfacesController attaches it to its own triggers too.
    /// Entities that aren't characters, and characters without an emitter, are passed over.
    /// </summary>
    internal static void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction) =>
        (entity.EntityOwner as GameCharacterController)?.CharacterContainer.WaterSplashEmitter?.SetInsideWaterSurfaceState(entered);
}
