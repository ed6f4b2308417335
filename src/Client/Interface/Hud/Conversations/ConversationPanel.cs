using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Shows one line of a conversation, with the name and the portrait of who speaks it.</summary>
public sealed class ConversationPanel : ControllerBase
{
    /// <summary>Units of the canvas: the name above the words, and how to go on below them.</summary>
    private const float RoomAroundText = 126;

    /// <summary>Seconds for which the panel stays after the last line.</summary>
    private const float FadeTime = 1;

    [Authored] private UiAnimator _animator;

    /// <summary>Grows with the words.</summary>
    [Authored] private Rect _plate;
    [Authored] private Text _name;
    [Authored] private Text _text;

    /// <summary>The line before, which fades away.</summary>
    [Authored] private Text _textHide;
    [Authored] private Text _hint;
    [Authored] private CustomizableImageController _characterImageController;

    /// <summary>Takes the clicks while a line is shown. The use key is the panel's until it has gone: a press too many does nothing else.</summary>
    [Authored] private CanvasGroup _rootGroup;

    /// <summary>
    /// Goes on, too, but is free for a fight as soon as the last line is heard. Whoever still strikes out when a talk begins hasn't read
    /// its first line yet.
    /// </summary>
    [Authored] private SceneObject _attackKey;

    /// <summary>Seconds that a line stands before the player is told how to go on.</summary>
    [Authored] private float _hintTimeout = 5;

    /// <summary>Seconds, and units of the canvas: who is upset shakes harder.</summary>
    [Authored] private float _portraitShakeDuration = 0.22f;
    [Authored] private float _portraitShakeStrength = 8;
    [Authored] private float _portraitWeakShakeStrength = 4;

    /// <summary>Changes of direction within a shake.</summary>
    [Authored] private int _portraitShakeVibrato = 18;

    private string? _previousPortraitIcon;
    private Vector2? _portraitPlace;
    private float? _lowest;

    public void Show(ConversationLine line, bool isLast, GameManager manager, Player player)
    {
        StopAll();
        _animator.Stop();
        if (!Owner.ActiveSelf || !_rootGroup.BlocksInput)
        {
            Owner.SetActive(true);
            _rootGroup.BlocksInput = true;
            _textHide.Value = "";
            _animator.SetTrigger("show");
        }
        else
        {
            (_textHide.RightToLeft, _textHide.Mirrored, _textHide.Value) = (_text.RightToLeft, _text.Mirrored, _text.Value);
            _animator.Sample("show", float.MaxValue);
        }
        var speaker = line.AvatarView ?? player.Character.AvatarView;
        var playerName = TextHelper.NoParse(player.Name);
        _name.ShowText(speaker == player.Character.AvatarView ? playerName : speaker.ShowName ? speaker.Name.ToLocalized() : null);
        _text.SetLocalizedText(line.LocalizationId.ToLocalized().Replace("{player_name}", playerName));
        _plate.Size = _plate.Size with { Y = Math.Max(_lowest ??= _plate.Size.Y, ((ILayoutElement)_text).LayoutHeight.Preferred + RoomAroundText) };
        _hint.Term = isLast ? "finish_conversation" : "next_conversation";
        Run(ShowHintLater());
        _animator.SetTrigger("TextAppear");
        ShowPortrait(line, speaker, manager);
    }

    /// <summary>Shows a line that is still appearing in full.</summary>
    public bool TrySkip()
    {
        if (!_animator.IsIn("TextAppear"))
            return false;
        _animator.Sample("TextAppear", float.MaxValue);
        return true;
    }

    public void Hide(bool withDelay)
    {
        StopAll();
        _previousPortraitIcon = null;
        _hint.Owner.SetActive(false);
        _rootGroup.BlocksInput = false;
        _attackKey.SetActive(false);
        if (withDelay)
            Run(FadeOut());
        else
            Owner.SetActive(false);
    }

    private IEnumerator ShowHintLater()
    {
        _hint.Owner.SetActive(false);
        yield return Wait.Seconds(_hintTimeout);
        _hint.Owner.SetActive(true);
        _attackKey.SetActive(true);
    }

    private IEnumerator FadeOut()
    {
        _animator.SetTrigger("hide");
        yield return Wait.Seconds(FadeTime);
        Owner.SetActive(false);
    }

    private void ShowPortrait(ConversationLine line, AvatarViewDescription speaker, GameManager manager)
    {
        var icon = line.PortraitOverride.Length > 0 ? line.PortraitOverride : speaker.GetPortraitIcon(line.PortraitEmotion);
        _characterImageController.Owner.SetActive(icon.Length > 0);
        if (icon.Length > 0)
            _characterImageController.Setup(manager, icon, speaker.PortraitHairLayer, speaker.PortraitSkinLayer);
        var portrait = (Rect)_characterImageController.Transform;
        portrait.AnchoredPosition = _portraitPlace ??= portrait.AnchoredPosition;
        if (icon.Length > 0 && icon != _previousPortraitIcon)
            Run(Shake(portrait, line.PortraitEmotion == "negative" ? _portraitShakeStrength : _portraitWeakShakeStrength));
        _previousPortraitIcon = icon;
    }

    /// <summary>It never rises above its place, or the picture's lower edge would show.</summary>
    private IEnumerator Shake(Rect portrait, float strength)
    {
        var (place, direction, vibration) = (portrait.AnchoredPosition, Vector2.Zero, -1);
        for (var time = 0f; time < _portraitShakeDuration; time += Stage.Time.Delta)
        {
            var progress = time / _portraitShakeDuration;
            if ((int)(progress * _portraitShakeVibrato) is var due && due != vibration)
                (direction, vibration) = (Vector2.UnitX.Rotate(Stage.Random.Range(0f, 360f)), due);
            var offset = direction * strength * (1 - progress);
            portrait.AnchoredPosition = place + offset with { Y = Math.Min(offset.Y, 0) };
            yield return null;
        }

        portrait.AnchoredPosition = place;
    }
}
