using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What gives way to what, the first one to all others.</summary>
public enum SignRank
{
    /// <summary>A button or a picture over a building.</summary>
    Icon,

    /// <summary>Of a person or a murvel.</summary>
    Name,

    /// <summary>Where a gate leads.</summary>
    Gate,

    /// <summary>What the player can use now.</summary>
    Target,

    /// <summary>What is read once, and soon gone. It never gives way.</summary>
    Words,
}

/// <summary>Something written over the world. <see cref="WorldSigns"/> decides whether there is room for it.</summary>
public sealed class WorldSign : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float FadeTime = 0.15f;

    /// <summary>Below this, its parents are fading out.</summary>
    private const float Opaque = 0.3f;

    [Authored] private SignRank _rank;

    /// <summary>It would cover the enemy.</summary>
    [Authored] private bool _hidesInFight;

    private WorldSigns? _signs;

    public SignRank Rank => _rank;

    /// <summary>There is room for it.</summary>
    public bool HasRoom { get; internal set; } = true;

    /// <summary>In screen pixels; empty while it has nothing to tell.</summary>
    internal Area Area { get; private set; }

    internal float DistanceFromMiddle { get; private set; }

    private CanvasGroup Group => field ??= Get<CanvasGroup>() ?? Owner.Add<CanvasGroup>();

    private bool IsWanted => !_hidesInFight || GameManager.Instance?.Player?.IsCombatState() != true;

    protected override void OnEnable()
    {
        _signs = GameManager.Instance?.UiManager.Signs;
        _signs?.Add(this);
    }

    protected override void OnDisable() => _signs?.Remove(this);

    protected override void OnLateUpdate()
    {
        _signs?.ArrangeIfDue(Stage.Time.Now);
        if (_rank != SignRank.Words && Group.Alpha != (HasRoom ? 1 : 0))
            Group.Alpha = Math.Clamp(Group.Alpha + (HasRoom ? 1 : -1) * Stage.Time.Delta / FadeTime, 0, 1);
    }

    internal void Measure()
    {
        Area = IsWanted && IsSeen() ? ((Rect)Transform).ScreenArea() : default;
        DistanceFromMiddle = (Area.Center - Stage.Screen.Size / 2).Length();
    }

    private bool IsSeen()
    {
        var alpha = _rank == SignRank.Words ? Get<CanvasGroup>()?.Alpha ?? 1 : 1;
        for (var node = Owner.Parent; node is not null && alpha > Opaque; node = node.Parent)
            alpha *= node.Get<CanvasGroup>()?.Alpha ?? 1;
        return alpha > Opaque;
    }
}
