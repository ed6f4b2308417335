using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Draws the view through a portal: from where the player's camera would be at the other one.</summary>
public sealed class PortalCameraController : Component
{
    private static readonly PropertyId Window = "_Window";

    [Authored] private Camera _portalCamera;
    [Authored] private Transform _otherPortal;

    /// <summary>Shows the view, with a material of the portal shader.</summary>
    [Authored] private Renderer? _surface;

    protected override void OnStart()
    {
        _portalCamera.Target = new RenderTexture(Stage.Screen.Width, Stage.Screen.Height);
        if (_surface?.OwnMaterial() is not { } material)
            return;
        material.Map = _portalCamera.Target;
        material.SetKeyword(Window, true);
    }

    protected override void OnLateUpdate()
    {
        if (FxCameraComponent.ActiveCameras is not [{ Camera: { } player }, ..])
            return;
        (_portalCamera.FieldOfView, _portalCamera.Near, _portalCamera.Far) = (player.FieldOfView, player.Near, player.Far);
        var place = _otherPortal.World * Transform.World.Inverse() * player.Transform.World;
        _portalCamera.Transform.SetWorld(place.Translation, place.Rotation);
    }
}
