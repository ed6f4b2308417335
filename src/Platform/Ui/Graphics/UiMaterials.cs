using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>Other ways to draw images and texts than plainly.</summary>
public static class UiMaterials
{
    private static readonly PropertyId Grey = "_Grey";
    private static readonly PropertyId Glow = "_Glow";

    /// <param name="grey">How much of the colours is lost, 0 to 1: for what can't be used.</param>
    /// <param name="glow">How much brighter it shines.</param>
    [Recipe("mat/ui")]
    public static Material Interface(float grey = 0, float glow = 0)
    {
        var material = new Material("ui") { Blending = Blending.Alpha };
        material.Set(Grey, grey);
        material.Set(Glow, glow);
        return material;
    }
}
