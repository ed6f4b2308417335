/*
 * Shrinks the control to 0.9 of its size on pointer down and restores it on pointer up.
 */
using System.Numerics;
using Murvel.Platform.Ui.Events;

namespace Murvel.Client.Ui.Controls;

/// <summary>Lets a control give way while it is pressed.</summary>
public sealed class ButtonPressScale : Component, IPointerDownHandler, IPointerUpHandler
{
    public void OnPointerDown(PointerEvent pointer) => Transform.LocalScale = new Vector3(0.9f);

    public void OnPointerUp(PointerEvent pointer) => Transform.LocalScale = Vector3.One;

    /// <summary>
    /// A control that was disabled while pressed would otherwise come back shrunken.
    /// </summary>
    protected override void OnEnable() => Transform.LocalScale = Vector3.One;
}
