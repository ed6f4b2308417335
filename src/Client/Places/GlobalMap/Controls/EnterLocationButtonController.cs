/*
 * Enters the current location on a click, with a button that follows whatever transform Attach was
 * last given.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Under the place where the player stands: the way in.</summary>
public sealed class EnterLocationButtonController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private FollowUi _followUi;

    public void Init(GameManager manager, GlobalMapController globalMapController, Camera camera)
    {
        _followUi.Init(manager, camera);
        _followUi.EnableForceVisibility();
        Listen(_button, nameof(Button.Clicked), () =>
        {
            // Letting go of the map over the button can click it too. A drag that moved the camera
            // 0.5 metres still enters; one of 1.5 metres, or a zoom, doesn't.
            if (!globalMapController.GlobalMapUiController.Container.MapCameraDrag.IsDragOrZoom())
                globalMapController.TryEnterLocation();
        });
    }

    public void Attach(Transform target) => _followUi.Follow(target);

    public void Dispose()
    {
        EndListening();
        _followUi.Dispose();
    }

    public void SetInteractible(bool interactible) => _button.Interactable = interactible;
}
