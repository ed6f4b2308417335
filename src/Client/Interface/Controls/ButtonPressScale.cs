/*
 * Shrinks a control to nine tenths while it is pressed; enabling it restores full size, as it may
 * have been switched off before the pointer was let go.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets a control give way while it is pressed.</summary>
public sealed class ButtonPressScale : ControllerBase, IPointerDownHandler, IPointerUpHandler
{
    public void OnPointerDown(PointerEvent pointer) => Transform.LocalScale = new Vector3(0.9f);

    public void OnPointerUp(PointerEvent pointer) => Transform.LocalScale = Vector3.One;

    protected override void OnEnable() => Transform.LocalScale = Vector3.One;
}
