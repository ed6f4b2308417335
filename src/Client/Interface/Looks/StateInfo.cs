using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One named look of a target.</summary>
[Authored]
public abstract class StateInfo<T>
{
    public string Name { get; set; } = "";

    public abstract void Apply(T target);

    /// <summary>Copies the target's present look.</summary>
    public abstract void Take(T target);
}

/// <summary>A look that switches a component on or off.</summary>
public abstract class StateBehaviourInfoBase<T> : StateInfo<T> where T : Component
{
    public bool Enable { get; set; } = true;

    public override void Apply(T target) => target.Enabled = Enable;

    public override void Take(T target) => Enable = target.Enabled;
}

/// <summary>A look of something that is drawn.</summary>
public abstract class StateGraphicInfoBase<T> : StateBehaviourInfoBase<T> where T : Graphic
{
    public Material? Material { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>None leaves it as it is.</summary>
    public bool? RaycastTarget { get; set; }

    public override void Apply(T target)
    {
        base.Apply(target);
        (target.Material, target.Color, target.RaycastTarget) = (Material, Color, RaycastTarget ?? target.RaycastTarget);
    }

    public override void Take(T target)
    {
        base.Take(target);
        (Material, Color, RaycastTarget) = (target.Material, target.Color, target.RaycastTarget);
    }
}
