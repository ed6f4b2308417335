/*
 * Fades by writing FadeAmount as alpha into the material colours of the direct children. ShowTrue
 * and ShowFalse only set the direction and clear _isFinish; OnUpdate then does the stepping until
 * the range is left. Renderers are switched on before a fade in and off only after a fade out
 * ends.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Fades the renderers of its children in or out, a step in each frame.</summary>
public sealed class MaterialColorFader : Component
{
    private const float Step = 0.15f;

    private bool _show;
    private bool _isFinish = true;

    public float FadeAmount { get; private set; }

    public void ShowTrue()
    {
        (_show, _isFinish) = (true, false);
        SwitchRenderers(true);
    }

    public void ShowFalse() => (_show, _isFinish) = (false, false);

    protected override void OnCreate() => SwitchRenderers(false);

    protected override void OnUpdate()
    {
        if (_isFinish)
            return;
        foreach (var child in Owner.Children)
        {
            if (child.Get<Renderer>()?.OwnMaterial() is not { } material)
                continue;
            var color = material.Has(ShaderProperties.ColorId) ? material.GetColor(ShaderProperties.ColorId) : Color.White;
            material.Set(ShaderProperties.ColorId, color.WithAlpha(FadeAmount));
        }
        var next = FadeAmount + (_show ? Step : -Step);
        // The small negative margin forgives float rounding near zero, so alpha 0 is still drawn
        // for a frame before the next step, -0.15, ends the fade.
        _isFinish = next is > 1 or < -0.001f;
        if (!_isFinish)
            FadeAmount = Math.Max(next, 0);
        else if (!_show)
            SwitchRenderers(false);
    }

    private void SwitchRenderers(bool on)
    {
        foreach (var child in Owner.Children)
            child.Get<Renderer>()?.Enabled = on;
    }
}
