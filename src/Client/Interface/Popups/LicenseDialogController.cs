/*
 * Shows the store's licence text, with a button to its web page if there is one. Background clicks
 * and the native return are ignored, so accepting is the player's only answer. `LicenseDialog`
 * listens to `OnConfirm`, remembers the acceptance and lets the start go on.
 */
using System.Numerics;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Shows the terms of use until the player accepts them.</summary>
[TypeKey<DialogController>("license")]
public sealed class LicenseDialogController : ModalDialogController
{
    [Authored] private Button _goToButton;
    [Authored] private ScrollView _scroll;
    [Authored] private Text _text;

    /// <summary>The terms were accepted; the window is still open.</summary>
    public event Action? OnConfirm;

    protected override void OnInit()
    {
        _text.Term = StoreConfig.Of(Stage).GetLicenseText();
        _goToButton.Owner.SetActive(StoreConfig.Of(Stage).LicenseUrl.Length > 0);
        Listen(_goToButton, nameof(Button.Clicked), OnGoToClick);
    }

    protected override void OnDispose() => OnConfirm = null;

    /// <summary>
    /// Set at each opening, so the place reached earlier is not kept.
    /// </summary>
    protected override void OnShow() => _scroll.NormalizedPosition = Vector2.UnitY;

    protected override void OnHide()
    {
    }

    protected override void OnConfirmButtonClick()
    {
        // Raised before the base handling, which is what lets listeners act while the window is
        // still open.
        OnConfirm?.Invoke();
        base.OnConfirmButtonClick();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void OnGoToClick() => StoreConfig.Of(Stage).OpenLicenseUrl();
}
