/*
 * Adds a gradient and its switch to the graphic info; Apply and Take move the two together. The
 * gradient starts as white at both ends.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Colours a text by state.</summary>
public sealed class StateTextMesh : StateElement<Text, StateTextMeshInfo>;

public sealed class StateTextMeshInfo : StateGraphicInfoBase<Text>
{
    public bool UseGradient { get; set; }

    public CornerColors Gradient { get; set; } = new(Color.White, Color.White);

    public override void Apply(Text target)
    {
        // Runs the shared graphic part first; the gradient is set on top of it.
        base.Apply(target);
        (target.UseGradient, target.Gradient) = (UseGradient, Gradient);
    }

    public override void Take(Text target)
    {
        base.Take(target);
        (UseGradient, Gradient) = (target.UseGradient, target.Gradient);
    }
}
