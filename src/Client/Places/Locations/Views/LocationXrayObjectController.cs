/*
 * Each update hands the player's height to the authored parts, which compare it with their own
 * lower edge and switch themselves. The updater holds this object from OnInit until OnDispose,
 * under one shared name.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Tells the see-through parts of a piece of decor how high the player stands.</summary>
public sealed class LocationXrayObjectController : IsolatedPropsLogic, IUpdatableSceneObject
{
    [Authored] private LocationXrayObject[] _xrayObjects = [];

    public void Update_()
    {
        // Without a player character the parts keep their last state.
        if (BattleController is not { Player.Character: var player })
            return;

        foreach (var part in _xrayObjects)
            part.UpdateState(player.Position.Y);
    }

    protected override void OnInit(GameManager manager, BattleController battle) =>
        manager.SceneObjectUpdater.Register(this, nameof(LocationXrayObjectController));

    protected override void OnDispose() => GameManager?.SceneObjectUpdater.Unregister(this, nameof(LocationXrayObjectController));
}
