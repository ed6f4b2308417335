using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Tells where goods have gone, and leads to the inbox.</summary>
[TypeKey<DialogController>("shop_v2_result")]
public sealed class ShopV2ResultDialogController : ModalDialogController
{
    [Authored] private Text _header;
    [Authored] private Text _description;
    [Authored] private Button _closeButton;

    /// <summary>It is the main one's while that shows.</summary>
    [Authored] private SceneObject _closeKey;

    private (string? Header, string? Description, bool IsInbox, int Amount) _message;

    /// <summary>Terms that are left out are those of the inbox or the mailbox.</summary>
    public void Show(string? headerTerm, string? descriptionTerm, bool isInbox, int amount = 0)
    {
        _message = (headerTerm, descriptionTerm, isInbox, amount);
        Show();
    }

    protected override void OnInit() => Listen(_closeButton, nameof(Button.Clicked), CallBackgroundButtonClick);

    protected override void OnShow()
    {
        var (header, description, isInbox, amount) = _message;
        var term = GetResultTerm(description, isInbox);
        _header.SetTerm(header.Or(isInbox ? "ui_store_result_header" : "ui_delivered_to_mailbox_message"));
        _description.SetLocalizedText(amount > 0 ? term.ToLocalized(amount) : term.ToLocalized());
        SetWindowState(isInbox);
    }

    protected override void OnHide() => _message = default;

    protected override void OnConfirmButtonClick()
    {
        base.OnConfirmButtonClick();
        _manager.DialogsManager.RedirectToInbox();
    }

    private static string GetResultTerm(string? resultTerm, bool isInbox) =>
        resultTerm.Or(isInbox ? "ui_store_result_description" : "ui_mailbox_result_description");

    /// <summary>Only the shop's inbox has a way to it.</summary>
    private void SetWindowState(bool isInbox)
    {
        _confirmButton?.Owner.SetActive(isInbox);
        _closeKey.SetActive(!isInbox);
    }
}
