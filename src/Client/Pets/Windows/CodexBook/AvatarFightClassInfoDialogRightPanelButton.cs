/*
 * One entry in the fight class dialog's list of buttons. Setup gives it a class and says whether
 * that class is the one on show; a click reports the class through Selected, and the dialog
 * answers by setting up all buttons again.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Chooses a fight class.</summary>
public sealed class AvatarFightClassInfoDialogRightPanelButton : HudPart, ISelectableUiElement<AvatarFightClassDescription>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private SceneObject _highlight;

    /// <summary>
    /// Null until Setup, which has to run before a click can report a class.
    /// </summary>
    private AvatarFightClassDescription _fightClass = null!;

    public event Action<AvatarFightClassDescription>? Selected;

    public void Setup(AvatarFightClassDescription fightClass, bool isHighlighted)
    {
        (_fightClass, _name.Term) = (fightClass, fightClass.Name);
        _icon.SetSprite(fightClass.Sprite);
        // The button doesn't highlight itself when clicked, but waits for the next Setup.
        _highlight.SetActive(isHighlighted);
    }

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), OnClick);

    private void OnClick()
    {
        Manager.SoundManager.PlayClickSound();
        Selected?.Invoke(_fightClass);
    }
}
