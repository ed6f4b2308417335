using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows what is below it larger than the rest of its canvas. It still fills its parent.</summary>
public sealed class Enlargement : ControllerBase
{
    [Authored] private float _factor = 1;

    protected override void OnEnable()
    {
        var (rect, margin) = ((Rect)Transform, new Vector2((1 - 1 / _factor) / 2));
        (rect.AnchorMin, rect.AnchorMax) = (margin, Vector2.One - margin);
        (rect.SizeDelta, rect.AnchoredPosition, rect.LocalScale) = (Vector2.Zero, Vector2.Zero, new Vector3(_factor, _factor, 1));
    }
}
