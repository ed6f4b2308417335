/*
 * Fills and animates one line, which NotifyHudController uses again for message after message. The
 * owner of the line does the timing: it calls Fade shortly before the end and hides the line
 * itself.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One line of the HUD's messages.</summary>
public sealed class NotifyHudItemController : ControllerBase
{
    [Authored] private Text _label;
    [Authored] private Image _icon;
    [Authored] private UiAnimator _animator;

    public string Message => _label.Value;

    public void Show(string text, Color color, Sprite? icon, bool isShort)
    {
        _label.SetLocalizedText(text);
        _label.Color = color;
        _icon.Sprite = icon;
        _icon.Owner.SetActive(icon is not null);
        // Moves the line behind its siblings, so the newest message is the last; the line must
        // have a parent.
        Owner.Index = Owner.Parent!.Children.Count - 1;
        Owner.SetActive(true);
        // The line may still be in the fade of its last message.
        _animator.Stop();
        _animator.SetTrigger(isShort ? "CommonMessage" : "SpecialMessage");
    }

    public void Fade() => _animator.SetTrigger("fade");
}
