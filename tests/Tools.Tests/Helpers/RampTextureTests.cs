/*
 * Bakes a ramp three pixels wide, so columns 0 and 2 are its ends, from the gradient and then from
 * the curves.
 */
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Tests.Helpers;

public sealed class RampTextureTests
{
    [Fact]
    public void ARampBeginsAndEndsWithItsColours()
    {
        var ramp = new RampTexture { TextureWidth = 3, Gradient = [new Color(1, 0, 0), new Color(0, 0, 1)], GCurve = Curve.Line(0, 1, 1, 0) };
        var (colours, curves) = (ramp.Bake(useGradient: true), ramp.Bake(useGradient: false));
        Assert.Equal(("#ff0000ff", "#0000ffff"), (colours[0, 0].ToString(), colours[2, 0].ToString()));
        // Only green has a curve set here, falling from 1 to 0; red and blue rise by default.
        Assert.Equal(("#00ff00ff", "#ff00ffff"), (curves[0, 0].ToString(), curves[2, 0].ToString()));
        ramp.TextureWidth = 1;
        Assert.Throws<FormatException>(() => ramp.Bake(useGradient: true));
    }
}
