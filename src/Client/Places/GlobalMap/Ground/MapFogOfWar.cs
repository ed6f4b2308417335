/*
 * Renders the clouds' layer with a second camera into a reduced texture, and publishes that
 * texture and a world-to-texture matrix as global shader properties. Init creates camera and
 * texture, OnLateUpdate keeps them in step with the view camera, and Dispose takes them down. The
 * nullable camera field also tells whether Init has run, so updates before Init or after Dispose
 * do nothing.
 */
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Places;

/// <summary>Draws the clouds into a small picture of their own, through which the ground's shader finds what lies below them.</summary>
public sealed class MapFogOfWar : ControllerBase
{
    /// <summary>The picture's sides are so many times halved.</summary>
    private const int Downsample = 2;

    private static readonly PropertyId MaskId = "_GlobalMapMask";
    private static readonly PropertyId MatrixId = "_GlobalMapFogMatrix";

    /// <summary>From clip space, -1 to 1, to a texture's 0 to 1.</summary>
    private static readonly Matrix ShadowSpaceMatrix = Matrix.Move(new(0.5f)) * Matrix.Scale(new(0.5f));

    [Authored] private Camera _viewCamera;

    /// <summary>The layer of the clouds.</summary>
    [Authored] private string _fogOfWarLayer = "TransparentFX";

    private Camera? _fogCamera;
    private RenderTexture? _fogTexture;

    public void Init()
    {
        var size = _viewCamera.PixelSize;
        // A shift by 2 quarters each side, so 1920 by 1080 becomes 480 by 270. Math.Max keeps a
        // side of under 4 pixels from becoming 0.
        _fogTexture = new RenderTexture(Math.Max(1, (int)size.X >> Downsample), Math.Max(1, (int)size.Y >> Downsample));
        _fogCamera = new SceneObject(Stage, "_Fog Camera", Owner).Add<Camera>(camera =>
        {
            (camera.Mask, camera.Order, camera.Target) = (Layers.Mask(_fogOfWarLayer), -100, _fogTexture);
            (camera.Clear, camera.Background, camera.SeesFog, camera.SeesShadows) = (CameraClear.Color, Color.Black, false, false);
        });
        Stage.Rendering.Globals.Set(MaskId, _fogTexture);
    }

    public void Dispose()
    {
        if (_fogCamera is null)
            return;
        Stage.Rendering.Globals.Remove(MaskId);
        _fogCamera.Owner.Destroy();
        (_fogCamera, _fogTexture) = (null, null);
    }

    protected override void OnLateUpdate()
    {
        if (_fogCamera is null)
            return;
        var size = _viewCamera.PixelSize;
        _fogTexture!.Resize(Math.Max(1, (int)size.X >> Downsample), Math.Max(1, (int)size.Y >> Downsample));
        _fogCamera.Transform.SetWorld(_viewCamera.Transform.Position, _viewCamera.Transform.Rotation);
        (_fogCamera.Near, _fogCamera.Far, _fogCamera.FieldOfView) = (_viewCamera.Near, _viewCamera.Far, _viewCamera.FieldOfView);
        // Applied from right to left: world to camera, to clip space, to texture space, where -1
        // becomes -1 * 0.5 + 0.5 = 0 and 1 stays 1. Set after the pose and lens are copied, or the
        // matrix would lag behind the view.
        Stage.Rendering.Globals.Set(MatrixId, ShadowSpaceMatrix * _fogCamera.Projection * _fogCamera.WorldToCamera);
    }
}
