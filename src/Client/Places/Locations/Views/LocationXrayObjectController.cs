using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Tells the see-through parts of a piece of decor how high the player stands.</summary>
public sealed class LocationXrayObjectController : IsolatedPropsLogic
{
    [Authored] private LocationXrayObject[] _xrayObjects = [];

    protected override void OnUpdate()
    {
        if (BattleController is not { Player.Character: var player })
            return;

        foreach (var part in _xrayObjects)
            part.UpdateState(player.Position.Y);
    }
}
