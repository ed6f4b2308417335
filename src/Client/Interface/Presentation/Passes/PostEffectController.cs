/*
 * Mixes the live volumes into one set of grading values each late update and writes them to a
 * material that runs as a pass on the camera. Init, SetupCamera and quality changes go through the
 * same handler, which puts the pass on the camera if the settings allow it. CreateVolume adds a
 * volume to the mix, the two fade methods move its weight over time, and RemoveVolume takes it
 * out.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

[Authored]
public sealed class PostEffectProfile
{
    public string ProfileId { get; set; } = "";

    [Authored]
    public Volume VolumePrefab { get; private set; }
}

/// <summary>Grades the game camera's picture on the levels that allow it, and blends from one look to the next.</summary>
public sealed class PostEffectController : QualitySetter
{
    /// <summary>Seconds.</summary>
    private const float FadeDuration = 2;

    private static readonly PropertyId Saturation = "_Saturation";
    private static readonly PropertyId Contrast = "_Contrast";
    private static readonly PropertyId Vignette = "_Vignette";
    private static readonly PropertyId BloomIntensity = "_BloomIntensity";

    private readonly List<VolumeStackController> _volumes = [];
    private readonly Material _grade = new("grade");

    /// <summary>The first is the default.</summary>
    [Authored] private PostEffectProfile[] _postEffectStacks;

    private Camera? _camera;

    [NotAuthored] public bool HasBloom { get; set; } = true;

    public bool Active => QualityManager?.Description is { UsePostEffects: true };

    public override void Init(GameManager manager)
    {
        Dispose();
        base.Init(manager);
        OnQualityChangedHandler();
    }

    public bool CanUsePostEffects() =>
        QualityManager is { Description: { } settings } quality && settings.GlobalPostEffectTiers.Contains((int)quality.CurrentQualityType);

    public void SetupCamera(Camera targetCamera)
    {
        // The handler knows the current camera alone, so the former one has to lose the pass here.
        _camera?.Passes.Remove(_grade);
        _camera = targetCamera;
        OnQualityChangedHandler();
    }

    public VolumeStackController CreateVolume(string id)
    {
        var profile = Array.Find(_postEffectStacks, profile => profile.ProfileId == id);
        if (profile is null)
            Stage.Log.Warning("Post effect volume is missing, using default instead", this);
        // The controller keeps the requested id even when it gets the default, which needs at
        // least one authored entry.
        var controller = new VolumeStackController(id, (profile ?? _postEffectStacks[0]).VolumePrefab.Copy(Owner));
        _volumes.Add(controller);
        return controller;
    }

    /// <summary>Blends it in.</summary>
    public void FadeOutVolume(VolumeStackController controller) => Run(BlendIn(controller));

    /// <summary>Blends it out, then removes it.</summary>
    public void FadeInAndRemoveVolume(VolumeStackController controller)
    {
        // Set before the blend begins: it ends a running BlendIn, which would otherwise raise the
        // weight that BlendOut lowers.
        controller.InFadeState = true;
        Run(BlendOut(controller));
    }

    public void RemoveVolume(VolumeStackController controller)
    {
        _volumes.Remove(controller);
        controller.Dispose();
    }

    protected override void OnQualityChangedHandler()
    {
        // Removed first, so that repeated calls don't add it twice.
        _camera?.Passes.Remove(_grade);
        if (Active && CanUsePostEffects())
            _camera?.Passes.Add(_grade);
    }

    protected override void OnLateUpdate()
    {
        var (amounts, tint) = (new Vector4(1, 1, 0, 0), Color.White);
        foreach (var controller in _volumes)
        {
            if (controller.Volume is not { } volume || !volume.Alive())
                continue;
            // Offsets from neutral add up: a saturation of 1.4 at weight 0.5 gives 1.2, and a
            // second volume adds its own to that. Tints multiply instead, so white changes
            // nothing.
            amounts += new Vector4(volume.Saturation - 1, volume.Contrast - 1, volume.Vignette, volume.Bloom) * volume.Weight;
            tint *= Color.Lerp(Color.White, volume.Tint, volume.Weight);
        }
        _grade.Set(Saturation, amounts.X);
        _grade.Set(Contrast, amounts.Y);
        _grade.Set(Vignette, amounts.Z);
        _grade.Set(ShaderProperties.ColorId, tint);
        // Bloom is a global value and not part of the pass, so HasBloom switches it apart from the
        // grade.
        Stage.Rendering.Globals.Set(BloomIntensity, HasBloom ? amounts.W : 0);
    }

    private IEnumerator BlendIn(VolumeStackController controller)
    {
        // Starts from weight 0 and ends after writing exactly 1. The volume is read anew each
        // round, so one that has gone meanwhile ends the loop.
        for (var elapsed = 0f; controller is { InFadeState: false, Volume: { } volume } && volume.Alive(); elapsed += Stage.Time.Delta)
        {
            volume.Weight = Math.Min(elapsed / FadeDuration, 1);
            if (elapsed >= FadeDuration)
                yield break;
            yield return null;
        }
    }

    private IEnumerator BlendOut(VolumeStackController controller)
    {
        // Goes down from the weight it has, so a volume at 0.5 takes 1 second. One that is already
        // gone skips to the removal.
        while (controller.Volume is { Weight: > 0 } volume && volume.Alive())
        {
            yield return null;
            volume.Weight = Math.Max(0, volume.Weight - Stage.Time.Delta / FadeDuration);
        }
        RemoveVolume(controller);
    }
}
