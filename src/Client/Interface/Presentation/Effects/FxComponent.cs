using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>A piece of an effect's behaviour. It sits beside the <see cref="Effects.FxObject"/>.</summary>
public abstract class FxComponent : ControllerBase
{
    private FxObject? _fxObject;

    /// <summary>Null before the first spawn, and in tools that show effects without a game.</summary>
    protected GameManager? GameManager { get; private set; }

    protected FxObject FxObject => _fxObject ?? throw new InvalidOperationException("The effect is not spawned.");

    /// <summary>None outside a location.</summary>
    protected BattleController? BattleController => GameManager?.BattleController;

    public virtual void OnSpawn(GameManager? gameManager, FxObject fxObject) => (GameManager, _fxObject) = (gameManager, fxObject);

    public virtual void Tick()
    {
    }

    public virtual void SoftInterrupt()
    {
    }

    public virtual void OnDespawn() => _fxObject = null;

    protected static void SetActive(SceneObject[] objects, bool active)
    {
        foreach (var thing in objects)
            thing.SetActive(active);
    }
}
