/*
 * Fills one row of the fight class dialog with an icon and a text; the dialog's list creates the
 * rows and calls Show for each piece of information.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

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
