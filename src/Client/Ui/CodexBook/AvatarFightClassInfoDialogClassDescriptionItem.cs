/*
 * Shows one entry about a fight class by copying its sprite and its description term into the icon
 * and the text.
 */
namespace Murvel.Client.Ui.CodexBook;

/// <summary>One thing to know about a fight class.</summary>
public sealed class AvatarFightClassInfoDialogClassDescriptionItem : ControllerBase, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _description;

    public void Show(AvatarFightClassInfoDescription info)
    {
        _icon.SetSprite(info.Sprite);
        _description.Term = info.Description;
    }
}
