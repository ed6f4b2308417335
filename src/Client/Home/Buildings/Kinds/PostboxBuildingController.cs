/*
 * Adds a postbox icon to a container, made on attaching and disposed of with the view.
 */
namespace Murvel.Client.Home;

/// <summary>A postbox that the player has built.</summary>
public sealed class PostboxBuildingController : ContainerBuildingController
{
    private PostboxIcon? _icon;

    public override string ControllerTag => "postbox";

    public override void SetUiVisible(bool isEnabled)
    {
        base.SetUiVisible(isEnabled);
        // The icon does not exist before OnAttach; a call that comes earlier reaches the base
        // alone.
        _icon?.SetAllowed(isEnabled);
    }

    protected override void OnAttach()
    {
        base.OnAttach();
        _icon = new PostboxIcon(BattleController, Origin, HudOffset);
    }

    protected override void OnDispose() => _icon?.Dispose();
}
