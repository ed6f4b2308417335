using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Base of the small scripts on decor and buildings that need only work while the player is near.</summary>
public abstract class IsolatedPropsLogic : ControllerBase, IMetronomeFollower
{
    private GridPosition? _syncPos;

    [NotAuthored] public bool IsCellLoaded { get; private set; }

    /// <summary>Null before <see cref="Init"/> and after <see cref="Dispose"/>.</summary>
    protected GameManager? GameManager { get; private set; }

    protected BattleController? BattleController { get; private set; }

    /// <summary>It is told when its cell wakes up and falls asleep.</summary>
    protected virtual bool UseLocationGrid => false;

    /// <summary>Decor and item are null on buildings.</summary>
    public virtual void Init(GameManager manager, BattleController battle, LocationDecorController? decor, GenItem? genItem)
    {
        (GameManager, BattleController) = (manager, battle);
        OnInit(manager, battle);
        if (UseLocationGrid)
            _syncPos = battle.LocationGrid.CreateFollowerPosition(this);
        UpdateSyncPos();
    }

    public void UpdateSyncPos() => _syncPos?.SetPosition(Transform.Position);

    public void SetMetronome(CyclesMetronome? metronome)
    {
        if (IsCellLoaded == metronome is not null)
            return;
        IsCellLoaded = !IsCellLoaded;
        if (IsCellLoaded)
            OnCellLoaded();
        else
            OnCellUnloaded();
    }

    public void RemoveLocationGridIntegration()
    {
        _syncPos?.Reset();
        _syncPos = null;
    }

    public void Dispose()
    {
        RemoveLocationGridIntegration();
        OnDispose();
        (GameManager, BattleController) = (null, null);
    }

    protected virtual void OnInit(GameManager manager, BattleController battle)
    {
    }

    protected virtual void OnCellLoaded()
    {
    }

    protected virtual void OnCellUnloaded()
    {
    }

    protected virtual void OnDispose()
    {
    }
}
