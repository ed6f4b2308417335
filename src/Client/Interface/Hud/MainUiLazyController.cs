using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A view that a <see cref="MainUiLazyController{T}"/> makes when it is needed.</summary>
public interface IMainUiLazyView
{
    void Init(GameManager manager, BattleController battleController);

    void Dispose();
}

/// <summary>The HUD finds these anywhere below its root.</summary>
public abstract class MainUiLazyController : BattleHudPart;

/// <summary>A part of the HUD whose view exists only for some seconds after something has happened.</summary>
public abstract class MainUiLazyController<T> : MainUiLazyController
    where T : Component, IMainUiLazyView
{
    [Authored] private T _prefab;

    private T? _instance;
    private float _lifetime;

    /// <summary>Seconds that a view lives.</summary>
    protected abstract float DestroyAfter { get; }

    /// <summary>Replaces the view that is there.</summary>
    protected T CreateInstance()
    {
        DestroyInstance();
        _instance = _prefab.Copy(Owner);
        _instance.Init(Manager, Battle);
        _lifetime = DestroyAfter;
        return _instance;
    }

    protected override void OnDispose() => DestroyInstance();

    protected override void OnUpdate()
    {
        // Only time in which the HUD is there counts.
        _lifetime = Math.Max(0, _lifetime - Stage.Time.Delta);
        if (_lifetime == 0)
            DestroyInstance();
    }

    private void DestroyInstance()
    {
        // Its object lasts to the end of the frame, and would be drawn once more without its content.
        _instance?.Owner.SetActive(false);
        _instance?.Dispose();
        _instance?.Owner.Destroy();
        _instance = null;
    }
}
