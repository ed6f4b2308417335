using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>On which side of its anchor a bubble sits.</summary>
public enum TextPosition
{
    Top,
    Left,
    Bottom,
    Right,
}

/// <summary>A bubble that points at a control. It lies over all windows, where no mask cuts it, and is seen for as long as its anchor is.</summary>
public sealed class TutorialUiText : ControllerBase
{
    /// <summary>How much larger than its anchor the border is from which the bubble keeps its distance.</summary>
    private const float BorderScale = 1.2f;

    /// <summary>Canvas units that its words keep from the edges of the screen, off which nobody could read them.</summary>
    private const float ScreenMargin = 12;

    [Authored] private CanvasGroup _group;
    [Authored] private Rect _arrowRoot;
    [Authored] private Rect _textRect;
    [Authored] private Text _label;
    [Authored] private Image _leftSpeaker;
    [Authored] private Image _rightSpeaker;

    // Canvas units from the border, to the sides and up or down.
    [Authored] private Vector2 _arrowOffset;
    [Authored] private Vector2 _textOffset;

    private Rect? _anchor;
    private TextPosition _position;
    private Vector2 _offset;
    private bool _forcedTop;
    private float _timer;

    /// <summary>Since when its anchor is seen; none while it isn't.</summary>
    private double? _anchorSeenTime;

    /// <summary>What it says.</summary>
    public string Term => _label.Term ?? "";

    /// <summary>What it points at.</summary>
    public SceneObject? Anchor => _anchor?.Owner;

    public bool IsSeen => Owner.ActiveSelf && _group.Alpha > 0;

    public static TutorialUiText? Create(GameManager manager) =>
        manager.AssetManager.Instantiate<TutorialUiText>("tutorial/Bubble", manager.UiManager.TutorialHighlightRoot);

    /// <param name="textId">A term; without one the bubble stays as it is.</param>
    /// <param name="timer">Seconds until it appears, each time that its anchor comes into sight.</param>
    /// <param name="forcedTop">It is seen even while a window covers the anchor.</param>
    /// <param name="vertOffset">Makes the anchor count as this much higher.</param>
    public void Show(
        bool show, TextPosition textPosition, Rect? root, string? textId, float timer = 0, bool forcedTop = false,
        float horOffset = 0, float vertOffset = 0, bool showArrow = true, string? speakerIcon = null)
    {
        if (!show)
            Owner.SetActive(false);
        if (!show || root is null || string.IsNullOrEmpty(textId))
            return;

        if (!Owner.ActiveSelf)
            _anchorSeenTime = null;
        (_anchor, _position, _offset, _forcedTop, _timer) = (root, textPosition, new Vector2(horOffset, vertOffset), forcedTop, timer);
        if (_label.Term != textId)
            _label.Term = textId;
        _arrowRoot.Owner.SetActive(showArrow);
        var hasSpeaker = !string.IsNullOrEmpty(speakerIcon);
        _leftSpeaker.Owner.SetActive(hasSpeaker && textPosition != TextPosition.Right);
        _rightSpeaker.Owner.SetActive(hasSpeaker && textPosition == TextPosition.Right);
        _leftSpeaker.Sprite = _rightSpeaker.Sprite = Stage.Assets.GetSprite(speakerIcon);
        Owner.SetActive(true);
    }

    protected override void OnLateUpdate()
    {
        _anchorSeenTime = _anchor.Alive() && IsAnchorSeen(_anchor.Owner) ? _anchorSeenTime ?? Stage.Time.Now : null;
        var isSeen = Stage.Time.Now - _anchorSeenTime >= _timer;
        _group.Alpha = isSeen ? 1 : 0;
        if (isSeen)
            Place(_anchor!);
    }

    private bool IsAnchorSeen(SceneObject anchor)
    {
        if (!anchor.ActiveInTree || (!_forcedTop && GamepadManager.Instance?.GamepadNavigation.CheckContext(anchor) == false))
            return false;
        for (var node = anchor; node is not null; node = node.Parent)
        {
            if (node.Get<CanvasGroup>() is { Alpha: 0 } || node.Get<Canvas>() is { Enabled: false })
                return false;
        }

        return true;
    }

    private void Place(Rect anchor)
    {
        Stage.Ui.RebuildAll();
        var (area, scale) = (anchor.ScreenArea(), Transform.Scale.X);
        var border = BorderScale * (area.Size / scale + new Vector2(0, _offset.Y));
        _arrowRoot.LocalEuler = new Vector3(0, 0, 90 * (int)_position);
        _arrowRoot.Position = new Vector3(area.Center + scale * GetPoint(border, Vector2.Zero, _arrowOffset), 0);

        var half = new Vector2(_textRect.Size.X, _label.Rect.Size.Y) / 2;
        var center = area.Center + scale * (GetPoint(border, half, _textOffset) + new Vector2(_offset.X, 0));
        var room = Vector2.Min(scale * (_textRect.Size / 2 + new Vector2(ScreenMargin)), Stage.Screen.Size / 2);
        _textRect.Position = new Vector3(Vector2.Clamp(center, room, Stage.Screen.Size - room), 0);
    }

    /// <returns>Canvas units from the anchor's middle.</returns>
    private Vector2 GetPoint(Vector2 border, Vector2 half, Vector2 offset)
    {
        var way = border / 2 + half + offset;
        return _position switch
        {
            TextPosition.Top => new Vector2(0, way.Y),
            TextPosition.Left => new Vector2(-way.X, 0),
            TextPosition.Bottom => new Vector2(0, -way.Y),
            _ => new Vector2(way.X, 0),
        };
    }
}
