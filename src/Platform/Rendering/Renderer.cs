using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Rendering;

/// <summary>A component that cameras see.</summary>
public abstract class Renderer : Component
{
    private Material?[] _materials = [null];
    private bool[] _own = [false];

    /// <summary>The material of the first slot. Others may use the same: see <see cref="OwnMaterial"/>.</summary>
    public Material? Material
    {
        get => _materials[0];
        set
        {
            _materials[0] = value;
            _own[0] = false;
        }
    }

    /// <summary>One for each part of the mesh; parts beyond the last one use the last one.</summary>
    public IReadOnlyList<Material?> Materials
    {
        get => _materials;
        set
        {
            _materials = value.Count == 0 ? [null] : value.ToArray();
            _own = new bool[_materials.Length];
        }
    }

    /// <summary>Values for this renderer alone; they go before those of its materials.</summary>
    [NotAuthored]
    public PropertyTable? Overrides { get; set; }

    public ShadowMode Shadows { get; set; } = ShadowMode.On;

    /// <summary>Among transparent things, lower layers are drawn first.</summary>
    public string SortingLayer { get; set; } = "Default";

    /// <summary>Within the sorting layer, lower numbers are drawn first; at equal numbers, what is farther away.</summary>
    public int SortingOrder { get; set; }

    /// <summary>It is solid, and drawn after all else that is, and after what <see cref="Material.OnlyWhereHidden"/> shows.</summary>
    [NotAuthored]
    public bool IsLastOfSolid { get; set; }

    public abstract Bounds LocalBounds { get; }

    public virtual Bounds Bounds => LocalBounds.Moved(Transform.World);

    /// <summary>A camera that is switched on had it in view in the last frame.</summary>
    public bool IsVisible { get; private set; }

    public event Action? BecameVisible;

    public event Action? BecameInvisible;

    /// <summary>A copy of the slot's material that only this renderer uses, made when it is first asked for.</summary>
    public Material OwnMaterial(int slot = 0)
    {
        if (!_own[slot] || _materials[slot] is null)
        {
            _materials[slot] = _materials[slot]?.Copy() ?? new Material("lit");
            _own[slot] = true;
        }
        return _materials[slot]!;
    }

    /// <summary>Its <see cref="Overrides"/>, which it is given if it has none.</summary>
    public PropertyTable OwnOverrides() => Overrides ??= Stage.Rendering.SpareOverrides.TryPop(out var spare) ? spare : new PropertyTable();

    /// <summary>With the last value the table goes too: only renderers without one share a draw call.</summary>
    public void RemoveOverride(PropertyId id)
    {
        Overrides?.Remove(id);
        if (Overrides is not { IsEmpty: true })
            return;
        Stage.Rendering.SpareOverrides.Push(Overrides);
        Overrides = null;
    }

    /// <summary>Puts what it shows into the queue.</summary>
    protected internal abstract void Draw(RenderQueue queue);

    /// <summary>The material for a part of a mesh.</summary>
    protected Material? MaterialOf(int part) => _materials[Math.Min(part, _materials.Length - 1)];

    /// <summary>Its place in the stage's list.</summary>
    internal int Slot { get; set; }

    internal bool WasSeen { get; set; }

    internal void See()
    {
        if (WasSeen == IsVisible)
            return;
        IsVisible = WasSeen;
        (IsVisible ? BecameVisible : BecameInvisible)?.Invoke();
    }

    protected override void OnEnable() => Stage.Rendering.Add(this);

    protected override void OnDisable()
    {
        Stage.Rendering.Remove(this);
        WasSeen = false;
        See();
    }
}
