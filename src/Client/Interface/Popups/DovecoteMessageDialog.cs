/*
 * Fills the header, the text and the icon from the letter's description, then opens the window, so
 * that it never appears with the contents of an earlier letter.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows a letter that the dovecote has delivered.</summary>
[TypeKey<DialogController>("dovecote")]
public sealed class DovecoteMessageDialog : NoticeDialog
{
    [Authored] private Image _icon;
    [Authored] private SceneObject _iconRoot;
    [Authored] private Text _header;
    [Authored] private Text _description;

    public void Show(DovecoteMessageDescription message)
    {
        // A letter may name no icon; its whole icon area is then hidden.
        _iconRoot.SetActive(message.Icon.Length > 0);
        _icon.Sprite = Stage.Assets.GetSprite(message.Icon);
        (_header.Term, _description.Term) = (message.Header, message.Description);
        Show();
    }
}
