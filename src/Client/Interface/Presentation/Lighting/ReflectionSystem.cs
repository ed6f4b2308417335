/*
 * Keeps a second camera that follows the view camera and draws the mirrored scene into a texture
 * for the shaders. Init makes the camera and has to come first, as SetTexture does nothing without
 * it. After a change of EnvReflection or QualityAllowReflection, UpdateEnvironmentOrQuality must
 * be called to set the keywords and to make or drop the texture. From then on OnLateUpdate fits
 * the colours, the size and the camera in each frame, until Dispose releases both texture and
 * camera.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>What mirrors in a location.</summary>
public enum EnvReflection { None, Terrain, Water }

/// <summary>Draws the scene upside down at half the resolution, for water and wet ground to show.</summary>
public sealed class ReflectionSystem : Component
{
    [Authored] private float _skyColorMul = 0.2f;
    [Authored] private Camera _reflectionCameraPrefab;

    private Camera? _reflectionCamera;
    private bool _3dRenderEnabled = true;

    /// <summary>The camera whose picture is mirrored.</summary>
    public Camera? ViewCamera { get; set; }

    public EnvReflection EnvReflection { get; set; }

    /// <summary>The height of the mirror.</summary>
    public float ClipPlaneOffset { get; set; }

    public bool QualityAllowReflection { get; set; }

    public Color SkyColor { get; set; } = Color.Parse("#99c4db");

    public bool IsCameraEnabled => IsWanted && _3dRenderEnabled;

    private bool IsWanted => EnvReflection != EnvReflection.None && QualityAllowReflection;

    private PropertyTable Globals => Stage.Rendering.Globals;

    public void Init()
    {
        _reflectionCamera = _reflectionCameraPrefab.Copy(Owner);
        UpdateEnvironmentOrQuality();
    }

    public void UpdateEnvironmentOrQuality()
    {
        Globals.SetKeyword(ShaderProperties.REFLECTION_TERRAIN_KEY, EnvReflection == EnvReflection.Terrain);
        Globals.SetKeyword(ShaderProperties.REFLECTION_WATER_KEY, EnvReflection == EnvReflection.Water);
        // One pixel is enough to begin with, because OnLateUpdate resizes the texture to the view.
        // SetTexture releases the one before it.
        SetTexture(IsWanted ? new RenderTexture(1, 1) : null);
    }

    /// <summary>Nothing is mirrored while a window covers the scene.</summary>
    public void On3dRenderEnabled(bool enable)
    {
        // Remembered, so that a texture set while a window is open doesn't turn the camera back
        // on.
        _3dRenderEnabled = enable;
        _reflectionCamera?.Enabled = IsCameraEnabled && _reflectionCamera.Target is not null;
    }

    public void Dispose()
    {
        // Goes before the camera is destroyed, because SetTexture needs the camera to reach the
        // old texture and to clear the global one.
        SetTexture(null);
        _reflectionCamera?.Owner.Destroy();
        _reflectionCamera = null;
    }

    /// <summary>
    /// Paired with OnDisable, so a disabled component isn't called any more and enabling it again
    /// doesn't subscribe twice.
    /// </summary>
    protected override void OnEnable() => Stage.Rendering.CameraBegins += Place;

    protected override void OnDisable() => Stage.Rendering.CameraBegins -= Place;

    protected override void OnLateUpdate()
    {
        // All four channels are scaled, alpha too. The result serves as fallback reflection and as
        // background of the mirrored picture, so the two match.
        var dim = SkyColor * new Color(_skyColorMul, _skyColorMul, _skyColorMul, _skyColorMul);
        Globals.Set(ShaderProperties.FallbackReflectionId, dim);
        Globals.Set(ShaderProperties.PureReflectionColorId, SkyColor);
        // The colours above are set even when nothing is mirrored; only the rest needs a texture
        // and a view.
        if (_reflectionCamera is not { Target: { } texture } camera || ViewCamera is null)
            return;
        camera.Background = dim;
        // A view of 1920 by 1080 gives 960 by 540. One pixel halved would be 0 in whole numbers,
        // hence the lower limit of 1.
        texture.Resize(Math.Max(1, (int)ViewCamera.PixelSize.X / 2), Math.Max(1, (int)ViewCamera.PixelSize.Y / 2));
        Place(camera);
    }

    // Also right before it draws: the view may have moved later in the frame.
    private void Place(Camera camera)
    {
        // The event passes in the camera that begins, which may be another one than the mirror's.
        if (camera != _reflectionCamera || ViewCamera is null)
            return;
        // The camera stands exactly where the view camera does; the mirroring is left to
        // MirrorHeight.
        camera.Transform.SetWorld(ViewCamera.Transform.Position, ViewCamera.Transform.Rotation);
        (camera.FieldOfView, camera.Near, camera.Far) = (ViewCamera.FieldOfView, ViewCamera.Near, ViewCamera.Far);
        (camera.MirrorHeight, camera.ShadowReach) = (ClipPlaneOffset, ViewCamera.ShadowReach);
    }

    private void SetTexture(RenderTexture? texture)
    {
        if (_reflectionCamera is null)
            return;
        // Released before it is replaced, as the camera's reference to it is then gone.
        _reflectionCamera.Target?.Release();
        _reflectionCamera.Target = texture;
        _reflectionCamera.Enabled = IsCameraEnabled && texture is not null;
        // Null is handed on too, so the shaders don't keep a texture that has been released.
        Globals.Set(ShaderProperties.ReflectionTexId, texture);
    }
}
