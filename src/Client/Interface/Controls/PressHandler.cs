using Murvel.Client.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells when its control is pressed and let go.</summary>
public sealed class PressHandler : ControllerBase, IPointerDownHandler, IPointerUpHandler
{
    public event Action? OnPressed;

    public event Action? OnReleased;

    public void OnPointerDown(PointerEvent pointer) => OnPressed?.Invoke();

    public void OnPointerUp(PointerEvent pointer) => OnReleased?.Invoke();
}
