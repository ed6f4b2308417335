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

/// <summary>
/// A bubble that points at a control. It lies over all windows, where no mask cuts it, follows its anchor, and is seen only while
/// the player can see that. On the HUD it keeps clear of what has its place there, in a window of what is written there.
/// </summary>
public sealed class TutorialUiText : ControllerBase
{
    /// <summary>Canvas units that it keeps from the edges of the screen.</summary>
    private const float ScreenMargin = 12;

    /// <summary>Canvas units between two places that are tried when its own is taken.</summary>
    private const float SearchStep = 24;

    /// <summary>Canvas units around such a place that the arrow needs, key caps at the edge of other controls included.</summary>
    private const float ArrowRoom = 66;

    /// <summary>Canvas units on each side of the screen's middle, where the player's character stands.</summary>
    private const float HeroRoom = 100;

    /// <summary>Seconds that are enough for anybody.</summary>
    private const float ReadingTime = 12;

    /// <summary>Seconds after which the HUD's words are said once more to somebody who hasn't followed them. Until then what they point at only glows.</summary>
    private const double RestingTime = 60;

    /// <summary>Seconds between two looks at what is written in the window.</summary>
    private const double ReadingPeriod = 0.5;

    /// <summary>How much worse it is to cover letters, or what the hint points at, than a picture.</summary>
    private const float TextWeight = 4;
    private const float AnchorWeight = 1000;

    /// <summary>Places that are tried to each side of the middle of an edge.</summary>
    private const int ShiftSteps = 4;

    /// <summary>Part of the screen's height.</summary>
    private const float LargestPicture = 0.2f;

    private static readonly TextPosition[] Sides = [TextPosition.Top, TextPosition.Right, TextPosition.Left, TextPosition.Bottom];

    [Authored] private CanvasGroup _group;
    [Authored] private Rect _arrowRoot;
    [Authored] private Rect _textRect;
    [Authored] private Text _label;
    [Authored] private Image _speaker;

    // Canvas units from the anchor's edge.
    [Authored] private float _arrowOffset = 36;
    [Authored] private float _textOffset = 66;

    private Rect? _anchor;

    /// <summary>The key cap at its edge, which stays readable.</summary>
    private Rect? _anchorKey;
    private TextPosition _position;

    /// <summary>The one that is taken, which covers least.</summary>
    private TextPosition _side;

    /// <summary>Pixels from the middle of that side, to the right or up.</summary>
    private float _shift;
    private double _nextReading;

    /// <summary>From the anchor to the text, in pixels, while its own place is taken.</summary>
    private Vector2? _detour;
    private Vector2 _offset;
    private bool _forcedTop;
    private double _revealTime;

    /// <summary>For how many seconds its words have been seen.</summary>
    private float _age;

    /// <summary>When they may come back; 0 before they have been read.</summary>
    private double _restEnd;
    private bool _wasSeenOnHud;

    /// <summary>What it says.</summary>
    public string Term => _label.Term ?? "";

    /// <summary>What it points at.</summary>
    public SceneObject? Anchor => _anchor?.Owner;

    public bool IsSeen => Owner.ActiveSelf && _group.Alpha > 0;

    /// <summary>The builder's menu is as full as a window.</summary>
    private static bool IsOnHud =>
        GameManager.Instance is { DialogsManager.HasDialogs: false } and not { BattleController.BuilderController.BuilderMode: true };

    public static TutorialUiText? Create(GameManager manager) =>
        manager.AssetManager.Instantiate<TutorialUiText>("tutorial/Bubble", manager.UiManager.TutorialHighlightRoot);

    /// <param name="textId">A term; without one the bubble stays as it is.</param>
    /// <param name="timer">Seconds until it appears.</param>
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
            _revealTime = Stage.Time.Now + timer;
        if (_anchor != root)
            (_detour, _nextReading, _anchorKey) = (null, 0, root.Owner.Down<GamepadButtonHotkey>().FirstOrDefault()?.Transform as Rect);
        (_anchor, _position, _offset, _forcedTop) = (root, textPosition, new Vector2(horOffset, vertOffset), forcedTop);
        if (_label.Term != textId)
            (_label.Term, _age, _restEnd) = (textId, 0, 0);
        _arrowRoot.Owner.SetActive(showArrow);
        _speaker.Owner.SetActive(!string.IsNullOrEmpty(speakerIcon));
        _speaker.Sprite = Stage.Assets.GetSprite(speakerIcon);
        Owner.SetActive(true);
    }

    protected override void OnLateUpdate()
    {
        var isSeen = _anchor.Alive() && Stage.Time.Now >= _revealTime && !IsResting(_anchor.Owner) && CanBeSeen(_anchor.Owner);
        _group.Alpha = isSeen ? 1 : 0;
        _age += isSeen ? Stage.Time.Delta : 0;
        _wasSeenOnHud = isSeen && IsOnHud;
        if (isSeen && _anchor is not null)
            Place(_anchor);
    }

    /// <summary>On the HUD, words that have been read rest, and so do those that have led into a window.</summary>
    private bool IsResting(SceneObject anchor)
    {
        if (!IsOnHud)
        {
            if (_wasSeenOnHud)
                _age = ReadingTime;
            return false;
        }

        if (_age < ReadingTime)
            return false;
        if (_restEnd == 0)
            _restEnd = Stage.Time.Now + RestingTime;
        if (Stage.Time.Now >= _restEnd && anchor.Up<TutorialUiHighlight>() is not { OnlyExplains: true })
            (_age, _restEnd) = (0, 0);
        return _age > 0;
    }

    private bool CanBeSeen(SceneObject anchor)
    {
        if (!anchor.ActiveInTree || (!_forcedTop && GamepadManager.Instance?.GamepadNavigation.CheckContext(anchor) == false))
            return false;
        // On the HUD, boxes that tell of an event come first.
        if (IsOnHud && GameManager.Instance is { UiManager.Announcements: > 0 } && anchor.Up<TutorialUiHighlight>() is not { HelpsInFight: true })
            return false;
        // On the HUD, the tooltip that it has asked for tells more than it does.
        if (GameManager.Instance is { DialogsManager.HasDialogs: false, UiManager.TooltipsController.Shown: { } tooltip }
            && !anchor.IsWithin(tooltip.Owner))
            return false;
        if (GameManager.Instance is { DialogsManager.HasDialogs: false, BattleController.Leisure.IsFighting: true }
            && anchor.Up<TutorialUiHighlight>() is not { HelpsInFight: true })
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
        if (_anchorKey.Alive() && _anchorKey.Owner.ActiveInTree)
            area = area.Union(_anchorKey.ScreenArea());
        ChooseSide(anchor.Owner, area, scale);
        ChoosePlace(area, scale);
        if (_detour is not { } detour)
        {
            _arrowRoot.LocalEuler = new Vector3(0, 0, 90 * (int)_side);
            _arrowRoot.Position = new Vector3(ArrowAt(_side, area, scale, _shift), 0);
            _textRect.Position = new Vector3(CenterAt(_side, area, scale, _shift), 0);
            return;
        }

        // Beside the anchor the arrow would lie over its neighbours.
        var (center, half) = (area.Center + detour, _textRect.Size * scale / 2);
        var shares = half / Vector2.Max(Vector2.Abs(detour), new Vector2(1e-3f));
        _arrowRoot.LocalEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-detour.X, detour.Y)));
        _arrowRoot.Position = new Vector3(center - detour * Math.Min(shares.X, shares.Y) - Vector2.Normalize(detour) * ArrowRoom / 3 * scale, 0);
        _textRect.Position = new Vector3(center, 0);
    }

    /// <summary>On the HUD the wanted side, in a window the one where it covers least. Never over the anchor itself if that can be helped.</summary>
    private void ChooseSide(SceneObject anchor, Area area, float scale)
    {
        if (IsOnHud)
        {
            (_side, _shift) = (_position, 0);
            return;
        }

        if (Stage.Time.Now < _nextReading)
            return;
        _nextReading = Stage.Time.Now + ReadingPeriod;
        var root = anchor;
        while (root.Parent is { Parent: not null } parent)
            root = parent;
        var written = root.Down<Text>().Where(text => !text.Owner.IsWithin(anchor)).Select(static text => text.GetSeenArea())
            .Where(static letters => !letters.IsEmpty).ToList();
        var pictures = root.Down<Image>().Where(image => !image.Owner.IsWithin(anchor) && !anchor.IsWithin(image.Owner))
            .Select(static image => image.Rect.ScreenArea()).Where(IsSmall).ToList();
        var (size, arrowSize, least) = (_textRect.Size * scale, _arrowRoot.Size * scale, float.PositiveInfinity);
        foreach (var side in Sides)
        {
            var reach = Math.Max(0, AlongEdge(side, area.Size + size) / 2 - ArrowRoom * scale);
            for (var step = -ShiftSteps; step <= ShiftSteps; step++)
            {
                var shift = reach * step / ShiftSteps;
                var bubble = new Area(CenterAt(side, area, scale, shift) - size / 2, size);
                var arrow = new Area(ArrowAt(side, area, scale, shift) - arrowSize / 2, arrowSize);

                // Of a word that is partly covered, nothing can be read.
                var hidden = written.Where(letters => Covered(bubble, letters) + Covered(arrow, letters) > 0);
                var cost = (AnchorWeight * Covered(bubble, area)) + (TextWeight * hidden.Sum(static letters => Covered(letters, letters)))
                    + pictures.Sum(picture => Covered(bubble, picture)) + (side == _position ? 0 : 1) + MathF.Abs(step);
                if (cost < least)
                    (least, _side, _shift) = (cost, side, shift);
            }
        }
    }

    /// <summary>Unlike a panel with much in it.</summary>
    private bool IsSmall(Area area) => area.Size.Y < Stage.Screen.Size.Y * LargestPicture && !area.IsEmpty;

    /// <returns>Square pixels.</returns>
    private static float Covered(Area bubble, Area thing) => thing.Clip(bubble) is { IsEmpty: false, Size: var common } ? common.X * common.Y : 0;

    private static Vector2 Across(Vector2 way) => new(MathF.Abs(way.Y), MathF.Abs(way.X));

    private static float AlongEdge(TextPosition side, Vector2 size) => side is TextPosition.Top or TextPosition.Bottom ? size.X : size.Y;

    /// <summary>The wanted side, unless something has its place there: then the nearest free place on the screen.</summary>
    private void ChoosePlace(Area anchor, float scale)
    {
        var half = _textRect.Size * scale / 2;
        if (!IsOnHud || GameManager.Instance?.UiManager.Edges is not { } edges
            || IsFree(CenterAt(_position, anchor, scale), half))
        {
            _detour = null;
            return;
        }

        var room = half + new Vector2(ArrowRoom * scale);
        if (_detour is { } known && IsFree(anchor.Center + known, room))
            return;

        _detour = null;
        var (screen, step, nearest) = (Stage.Screen.Size, SearchStep * scale, float.PositiveInfinity);
        for (var y = half.Y + ScreenMargin * scale; y <= screen.Y - half.Y - ScreenMargin * scale; y += step)
        {
            for (var x = half.X + ScreenMargin * scale; x <= screen.X - half.X - ScreenMargin * scale; x += step)
            {
                var center = new Vector2(x, y);
                var gap = Vector2.Max(Vector2.Abs(center - anchor.Center) - half, Vector2.Zero).Length();
                if (gap < nearest && IsFree(center, room) && IsClearOfHero(center))
                    (nearest, _detour) = (gap, center - anchor.Center);
            }
        }

        bool IsClearOfHero(Vector2 center) => Vector2.Abs(center - screen / 2) - half is var apart && Math.Max(apart.X, apart.Y) > HeroRoom * scale;

        bool IsFree(Vector2 center, Vector2 extents)
        {
            var area = new Area(center - extents, 2 * extents);
            return edges.IsFree(area, withReserved: false) && area.Clip(anchor).IsEmpty;
        }
    }

    private (Vector2 Way, Vector2 Edge) EdgeAt(TextPosition side, Area anchor, float scale)
    {
        var way = side switch
        {
            TextPosition.Top => Vector2.UnitY,
            TextPosition.Left => -Vector2.UnitX,
            TextPosition.Bottom => -Vector2.UnitY,
            _ => Vector2.UnitX,
        };
        return (way, anchor.Center + way * (anchor.Size + new Vector2(0, _offset.Y * scale)) / 2);
    }

    /// <summary>Between the text and the anchor, on whose edge it stays.</summary>
    private Vector2 ArrowAt(TextPosition side, Area anchor, float scale, float shift)
    {
        var ((way, edge), room) = (EdgeAt(side, anchor, scale), Math.Max(0, AlongEdge(side, anchor.Size) / 2 - ArrowRoom / 2 * scale));
        return edge + way * _arrowOffset * scale + Math.Clamp(shift, -room, room) * Across(way);
    }

    /// <summary>Of the text, within the screen.</summary>
    private Vector2 CenterAt(TextPosition side, Area anchor, float scale, float shift = 0)
    {
        var ((way, edge), half) = (EdgeAt(side, anchor, scale), _textRect.Size * scale / 2);
        var center = edge + way * (half + new Vector2(_textOffset * scale)) + new Vector2(_offset.X * scale, 0) + shift * Across(way);
        var room = Vector2.Min(half + new Vector2(ScreenMargin * scale), Stage.Screen.Size / 2);
        return Vector2.Clamp(center, room, Stage.Screen.Size - room);
    }
}
