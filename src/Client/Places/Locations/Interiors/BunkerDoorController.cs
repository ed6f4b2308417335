using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>A door that starts and ends by itself with its object.</summary>
public sealed class BunkerDoorController : LocationDoorController
{
    /// <summary>It has begun when its decor does.</summary>
    public override void Init(GameManager manager, BattleController battle, LocationDecorController? decor, GenItem? genItem)
    {
        if (GameManager is null)
            base.Init(manager, battle, decor, genItem);
    }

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
