using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Starts a timeline, and doesn't wait for it.</summary>
public sealed class BrkPlayCutscene : CutsceneTask
{
    public SharedString cutsceneId = new();

    protected override bool Try(CutsceneObjectController cutscene) => cutscene.Play(cutsceneId.Text());
}

/// <summary>Switches to the object's camera, or back.</summary>
public sealed class BrkSetCutsceneCamera : CutsceneTask
{
    public SharedBool enabled = new();

    protected override bool Try(CutsceneObjectController cutscene)
    {
        cutscene.SetCutsceneCamera(enabled.Value);
        return true;
    }
}

/// <summary>Blacks the screen out ahead of a fade.</summary>
public sealed class BrkSetCutsceneCameraFadeAfterCustomizationCrutch : CutsceneTask
{
    protected override bool Try(CutsceneObjectController cutscene)
    {
        cutscene.BrkSetCutsceneCameraFadeAfterCustomizationCrutch(afterVideo: false);
        return true;
    }
}

/// <summary>Offers the button that skips the timeline, or takes it away.</summary>
public sealed class BrkEnableSkipCutscene : CutsceneTask
{
    public SharedBool enable = new();

    protected override bool Try(CutsceneObjectController cutscene)
    {
        cutscene.AllowSkippingCutscene(enable.Value);
        return true;
    }
}

/// <summary>Stores the object's camera for transitions.</summary>
public sealed class BrkGetTransitionCameraSceneObject : CutsceneTask
{
    public SharedSceneObject storeResult = new();

    protected override bool Try(CutsceneObjectController cutscene)
    {
        storeResult.Value = cutscene.TransitionCamera;
        return true;
    }
}

/// <summary>Shakes a camera that is in flight.</summary>
public sealed class BrkCutsceneCameraShake : CutsceneTask
{
    private const float Amplitude = 0.3f, Frequency = 10;

    public SharedFloat power = new();
    public SharedFloat time = new();

    protected override bool Try(CutsceneObjectController cutscene)
    {
        var rig = cutscene.Get<CutsceneCameraFlightRig>();
        rig?.Shake(power.Value, Amplitude, Frequency, time.Value);
        return rig is not null;
    }
}

/// <summary>The player has skipped the timeline.</summary>
public sealed class BrkIsCutsceneSkipInitiated : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();

    protected override bool Holds() => owner.Unwrap is CutsceneObjectController { IsSkipInitiated: true };
}
