using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Tells how the download of a new version has ended. Whatever the answer, the old one can't go on.</summary>
[TypeKey<DialogController>("upgrade_game")]
public sealed class UpdateGameDialogController : ModalDialogController
{
    [Authored] private Text _buttonText;
    [Authored] private Text _description;

    private bool _isRedirect;

    /// <param name="success">The new version is there; else the player gets it from the game's page.</param>
    public void Show(bool success)
    {
        _isRedirect = !success;
        _description.SetLocalizedText(success ? "Download complete. Restart required." : "Installation is not complete");
        _buttonText.SetLocalizedText(success ? "Restart" : "Try again");
        Show();
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick() => QuitAnyWay();

    protected override void OnBackgroundButtonClick() => QuitAnyWay();

    protected override void OnNativeReturn() => QuitAnyWay();

    private void QuitAnyWay()
    {
        if (_isRedirect)
            StoreConfig.Of(Stage).RedirectToStore();
        _manager.CloseApp();
    }
}
