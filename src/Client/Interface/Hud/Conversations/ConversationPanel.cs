using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows one line of a conversation, with the name and the portrait of who speaks it.</summary>
public sealed class ConversationPanel : ControllerBase
{
    /// <summary>Units of the canvas: the name above the words, and how to go on below them.</summary>
    private const float RoomAroundText = 110;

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

    private string? _previousPortraitIcon;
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
        _animator.Sample("shake", 0);
        if (icon != _previousPortraitIcon)
            _animator.SetTrigger(line.PortraitEmotion == "negative" ? "shake" : "nod");
        _previousPortraitIcon = icon;
    }
}
