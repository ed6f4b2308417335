using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Moves a line that is longer than its frame to and fro, so that all of it can be read. The frame cuts off the rest.</summary>
public sealed class TextAnimScroll : ControllerBase
{
    /// <summary>Canvas units a second.</summary>
    private const float Speed = 50;

    /// <summary>Seconds at each end.</summary>
    private const float Rest = 1.5f;

    private double _start;

    protected override void OnEnable() => _start = Stage.Time.RealNow;

    protected override void OnDisable() => Shift(0);

    protected override void OnUpdate()
    {
        var hidden = Math.Max(0, Get<Text>()!.PreferredSize.X - ((Rect)Transform).Size.X);
        var way = hidden / Speed;
        var time = (float)((Stage.Time.RealNow - _start) % (2 * (way + Rest)));
        Shift(Speed * (Math.Clamp(time - Rest, 0, way) - Math.Clamp(time - way - 2 * Rest, 0, way)));
    }

    private void Shift(float distance)
    {
        var (place, text) = ((Rect)Transform, Get<Text>()!);
        place.AnchoredPosition = new Vector2(text.RightToLeft || text.Mirrored ? distance : -distance, place.AnchoredPosition.Y);
    }
}
