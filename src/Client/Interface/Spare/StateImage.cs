/*
 * Extends the graphic info with a sprite and two drawing flags, which Apply writes to the image
 * and Take reads from it.
 */
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Gives an image a sprite for each state.</summary>
public sealed class StateImage : StateElement<Image, StateImageInfo>;

public sealed class StateImageInfo : StateGraphicInfoBase<Image>
{
    public Sprite? Sprite { get; set; }

    public bool PreserveAspect { get; set; }

    public bool FillCenter { get; set; } = true;

    public override void Apply(Image target)
    {
        // The base call must stay, or whatever the shared graphic info applies would be lost for
        // images.
        base.Apply(target);
        (target.Sprite, target.PreserveAspect, target.FillCenter) = (Sprite, PreserveAspect, FillCenter);
    }

    public override void Take(Image target)
    {
        base.Take(target);
        (Sprite, PreserveAspect, FillCenter) = (target.Sprite, target.PreserveAspect, target.FillCenter);
    }
}
