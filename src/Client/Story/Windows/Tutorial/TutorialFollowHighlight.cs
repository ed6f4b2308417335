using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>An arrow, with words if there are any, that floats over something in the world. It shows as <see cref="FollowUi"/> does.</summary>
public sealed class TutorialFollowHighlight : ControllerBase
{
    [Authored] private FollowUi _followUi;
    [Authored] private SceneObject _root;
    [Authored] private SceneObject _words;
    [Authored] private Text _label;

    public void Init(GameManager manager, Camera camera)
    {
        _followUi.Init(manager, camera);
        Hide();
    }

    /// <summary>For places that the player's character isn't near, such as those of the world map.</summary>
    public void ShowAtAnyDistance() => _followUi.EnableForceVisibility();

    /// <param name="checkTargetActivity">It hides while the target is switched off.</param>
    public void ShowOverTransform(Transform target, string? textId, Vector3 offset, bool checkTargetActivity)
    {
        _words.SetActive(!string.IsNullOrEmpty(textId));
        if (!string.IsNullOrEmpty(textId) && _label.Term != textId)
            _label.Term = textId;
        _root.SetActive(true);
        _followUi.Follow(target, offset, _root, checkTargetActivity);
    }

    /// <summary>Follows the target's body rather than its root, which animations may leave behind.</summary>
    public void ShowOverVisual(Transform target, string? textId, float verticalOffset)
    {
        var visual = target.Owner.Down<SkinnedRenderer>().FirstOrDefault() ?? (Renderer?)target.Owner.Down<MeshRenderer>().FirstOrDefault();
        ShowOverTransform(visual?.Transform ?? target, textId, new Vector3(0, verticalOffset, 0), checkTargetActivity: false);
    }

    public void Hide()
    {
        _followUi.Stop();
        _root.SetActive(false);
    }
}
