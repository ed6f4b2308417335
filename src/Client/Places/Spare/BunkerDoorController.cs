using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>A door that starts and ends by itself with its object.</summary>
public sealed class BunkerDoorController : LocationDoorController
{
    protected override void OnEnable()
    {
        base.OnEnable();
        if (GameManager.Instance is { BattleController: { } battle } game)
            Init(game, battle, decor: null, genItem: null);
    }

    protected override void OnDisable()
    {
        Dispose();
        base.OnDisable();
    }
}
