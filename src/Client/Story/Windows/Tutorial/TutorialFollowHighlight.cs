using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>An arrow, with words if there are any, that floats over something in the world.</summary>
public sealed class TutorialFollowHighlight : ControllerBase
{
    /// <summary>Pixels.</summary>
    private const float ScreenMargin = 12;

    /// <summary>The part of the screen's height that the rows of buttons take.</summary>
    private const float ButtonsShare = 0.17f;

    [Authored] private Rect _root;
    [Authored] private SceneObject _words;
    [Authored] private Text _label;

    private Camera _camera = null!;
    private Transform? _target;
    private Vector3 _offset;
    private bool _checksActivity;

    public void Init(Camera camera)
    {
        _camera = camera;
        Hide();
    }

    /// <param name="checkTargetActivity">It hides while the target is switched off.</param>
    public void ShowOverTransform(Transform target, string? textId, Vector3 offset, bool checkTargetActivity)
    {
        (_target, _offset, _checksActivity) = (target, offset, checkTargetActivity);
        _words.SetActive(!string.IsNullOrEmpty(textId));
        if (!string.IsNullOrEmpty(textId) && _label.Term != textId)
            _label.Term = textId;
    }

    /// <summary>Follows the target's body rather than its root, which animations may leave behind.</summary>
    public void ShowOverVisual(Transform target, string? textId, float verticalOffset)
    {
        var visual = target.Owner.Down<SkinnedRenderer>().FirstOrDefault() ?? (Renderer?)target.Owner.Down<MeshRenderer>().FirstOrDefault();
        ShowOverTransform(visual?.Transform ?? target, textId, new Vector3(0, verticalOffset, 0), checkTargetActivity: false);
    }

    public void Hide()
    {
        _target = null;
        _root.Owner.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        var point = _target.Alive() && (!_checksActivity || _target.Owner.ActiveInTree)
            ? _camera.WorldToScreen(_target.Position + _offset)
            : -Vector3.UnitZ;
        // Words that stay at the edge, or lie over the buttons, would speak of whatever is there.
        var isSeen = point.Z > 0 && point.X >= 0 && point.X <= Stage.Screen.Width && point.Y >= Stage.Screen.Height * ButtonsShare && point.Y <= Stage.Screen.Height;
        _root.Owner.SetActive(isSeen);
        if (!isSeen)
            return;

        _root.Position = point with { Z = 0 };
        if (_words.ActiveSelf)
            KeepReadable((Rect)_words.Transform, point.X);
    }

    /// <summary>The arrow may point at something near the edge of the screen. Its words stay beside it.</summary>
    private void KeepReadable(Rect words, float middle)
    {
        var area = words.ScreenArea();
        var room = Math.Min(area.Size.X / 2 + ScreenMargin, Stage.Screen.Size.X / 2);
        words.Position += (Math.Clamp(middle, room, Stage.Screen.Size.X - room) - area.Center.X) * Vector3.UnitX;
    }
}
