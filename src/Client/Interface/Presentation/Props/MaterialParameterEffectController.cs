/*
 * Drives one shared progress, _timer, up while active and down afterwards, and writes it through
 * each entry's curve into the material of that entry's renderer. Activate sets the direction and
 * switches updates on; Tick advances, applies the entries and rests once an end was passed. Out of
 * the camera's sight the progress stands still, as AnimatedProp then skips Tick.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shader values that rise while the workbench works, and leave by themselves or through a second value.</summary>
public sealed class MaterialParameterEffectController : WorkbenchEffectControllerBase
{
    [Authored] private RenderParam[] _params = [];
    [Authored] private float _speed = 1;

    private float _timer;

    public override void Activate(bool active)
    {
        base.Activate(active);
        // The last tick leaves _timer just outside 0 to 1, where Tick rests, so without the clamp
        // a new activation would stop before it moved.
        _timer = Math.Clamp(_timer, 0, 1);
    }

    protected override void Tick()
    {
        if (_timer is < 0 or > 1)
        {
            Rest();
            return;
        }
        _timer += Stage.Time.Delta * _speed * (Active ? 1 : -1);
        foreach (var entry in _params)
            Apply(entry, Math.Clamp(_timer, 0, 1));
    }

    private void Apply(RenderParam entry, float part)
    {
        var (material, value) = (entry.Renderer.OwnMaterial(), entry.Curve?.At(part) ?? part);
        if (entry.ExitParameter is not { } exit)
        {
            material.Set(entry.Parameter, value);
        }
        else if (Active)
        {
            // Max lets both values only rise here, so a restart halfway doesn't make them drop
            // back to the curve's beginning.
            material.Set(exit, Math.Max(material.GetFloat(exit), value));
            material.Set(entry.Parameter, Math.Max(material.GetFloat(entry.Parameter), value));
        }
        else
        {
            // On the way down the main parameter keeps its value while the exit one follows the
            // curve; only the tick that takes _timer below 0 ends with 1 and 0.
            material.Set(exit, _timer < 0 ? 1 : value);
            if (_timer < 0)
                material.Set(entry.Parameter, 0);
        }
    }

    [Authored]
    public sealed class RenderParam
    {
        [Authored]
        public Renderer Renderer { get; private set; }

        public string Parameter { get; set; } = "";

        public Curve? Curve { get; set; }

        public string? ExitParameter { get; set; }
    }
}
