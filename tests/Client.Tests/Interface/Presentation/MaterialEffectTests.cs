/*
 * Checks the material effects that a character's body can wear. Each is played under a key object,
 * _ice or _fire, which later renews, stops or clears it, and the tests read what shows from the
 * material now on the body.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Tests.Interface;

public sealed class MaterialEffectTests
{
    private const string Frozen = "material_effects/frozen";
    private const string Burning = "material_effects/burning";

    private readonly EffectStage _test = new();
    private readonly object _ice = new();
    private readonly object _fire = new();
    private readonly Renderer _body;
    private readonly Material _own = new("lit") { Color = Color.Parse("#336699") };
    private readonly CharacterMaterialController _materials;

    public MaterialEffectTests()
    {
        _body = _test.Set.Down<SkinnedRenderer>()[0];
        _body.Material = _own;
        var manager = new MaterialEffectsManager(new AssetManager(_test.Stage), () => _test.Stage.Time.Now);
        _materials = new CharacterMaterialController(manager, _body, [_body], _body.Transform);
    }

    private float Fade => _body.Material!.GetFloat("_Fade");

    private bool IsBurning => _body.Material!.GetFloat("_Veins") > 0;

    [Fact]
    public void TheNewestShowsAndTheOneBeneathComesBack()
    {
        _materials.Effects.Play(_ice, Frozen, 5);
        Pass(0.25);
        // Half of the fade is done after 0.25 seconds. The effect's material takes over the colour
        // of the body's own.
        Assert.Equal(0.5, Fade, 2);
        Assert.Equal(_own.Color, _body.Material!.Color);

        _materials.Effects.Play(_fire, Burning, 1);
        Assert.True(IsBurning);
        // Burning ends after its 1 second, and the ice, still within its 5, shows again at full
        // strength.
        Pass(2);
        Assert.Equal((false, 1), (IsBurning, Fade));
        Pass(3.5);
        Assert.Same(_own, _body.Material);
    }

    [Fact]
    public void NothingReplacesAContinuousEffect()
    {
        _materials.Effects.Play(_ice, "material_effects/stasis", 100);
        _materials.Effects.Play(_fire, Burning, 100);
        Assert.False(IsBurning);
        _materials.Effects.Stop(_ice);
        Pass(0.4);
        Assert.Same(_own, _body.Material);
    }

    [Fact]
    public void RenewingOnlyLengthensAndClearingIsImmediate()
    {
        _materials.Effects.Play(_fire, Burning, 1);
        _materials.Effects.Play(_fire, Burning, 4);
        // The shorter time must not cut the 4 seconds down.
        _materials.Effects.Play(_fire, Burning, 0.1);
        Pass(3);
        Assert.Equal(1, Fade);
        // Taken while the effect shows, the cache must still hold the body's own material and not
        // the effect's.
        _materials.RecacheOriginalBodyMaterials();
        _materials.Effects.Clear(_fire);
        Assert.Same(_own, _body.Material);
    }

    private void Pass(double seconds) => _test.Pass(seconds, _materials.Update);
}
