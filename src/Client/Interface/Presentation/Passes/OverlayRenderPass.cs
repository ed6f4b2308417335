using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Base of the passes that add something, with a material of their own, to the picture on the screen.</summary>
public abstract class OverlayRenderPass : Component
{
    /// <summary>Without one the pass draws nothing.</summary>
    public Material? Material { get; set; }

    protected abstract void Fill(RenderQueue queue, Material material);

    protected override void OnEnable() => Stage.Rendering.CameraFills += OnCameraFills;

    protected override void OnDisable() => Stage.Rendering.CameraFills -= OnCameraFills;

    private void OnCameraFills(Camera camera, RenderQueue queue)
    {
        if (Material is not null && camera is { Target: null, Clear: not CameraClear.Nothing })
            Fill(queue, Material);
    }
}
