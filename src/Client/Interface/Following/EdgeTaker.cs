using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Tells <see cref="ScreenEdges"/> of a group of controls that has its place on the screen.</summary>
public sealed class EdgeTaker : ControllerBase
{
    /// <summary>Its place stays free for it while it has nothing to show.</summary>
    [Authored] private bool _isReserved;

    /// <summary>Units of the canvas that captions take below its controls.</summary>
    [Authored] private float _captionHeight;

    private ScreenEdges? _edges;

    /// <summary>What it covers or keeps free, in screen pixels; null for nothing.</summary>
    public Area? Kept => _isReserved ? ((Rect)Transform).ScreenArea() : Covered;

    /// <summary>What it covers now.</summary>
    public Area? Covered
    {
        get
        {
            if (Owner.Get<CanvasGroup>() is { Alpha: 0 })
                return null;

            Area? all = null;
            for (var i = 0; i < Owner.Children.Count; i++)
            {
                if (Owner.Children[i] is { ActiveSelf: true, Transform: Rect { Size: { X: > 0, Y: > 0 } } rect }
                    && rect.Owner.Get<CanvasGroup>() is not { Alpha: 0 })
                    all = all?.Union(rect.ScreenArea()) ?? rect.ScreenArea();
            }

            var foot = new Vector2(0, _captionHeight * (((Rect)Transform).Canvas?.Scale ?? 1));
            return all is { } area ? Area.Between(area.Min - foot, area.Max) : null;
        }
    }

    protected override void OnEnable()
    {
        _edges = GameManager.Instance?.UiManager.Edges;
        _edges?.Add(this);
    }

    protected override void OnDisable() => _edges?.Remove(this);
}
