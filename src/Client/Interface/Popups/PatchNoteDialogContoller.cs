/*
 * Shows the text given to SetText under a title that carries the build version, scrolled to its
 * top. The background click and the native return are overridden to do nothing, so neither
 * dismisses it. OnHide tells the OnConfirm subscribers, so they must subscribe anew for each
 * showing.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>Tells what has changed since the player's last build. However it closes, the start goes on.</summary>
[TypeKey<DialogController>("patch_note")]
public sealed class PatchNoteDialogContoller : ModalDialogController
{
    [Authored] private Button _goToHomeButton;
    [Authored] private Text _title;
    [Authored] private Text _text;
    [Authored] private ScrollView _scroll;
    [Authored] private SceneObject _blogLogo;

    /// <summary>Raised once for each time that it is shown.</summary>
    public event Action? OnConfirm;

    /// <summary>Takes a ready text.</summary>
    public void SetText(string text) => _text.SetLocalizedText(text);

    protected override void OnInit()
    {
        // Without a blog address for this store the button would lead nowhere, so it's hidden.
        _goToHomeButton.Owner.SetActive(StoreConfig.Of(Stage).DevBlogUrl.Length > 0);
        _blogLogo.SetActive(StoreConfig.ConfiguredSocialType != TypeSocial.CafeBazaar);
        Listen(_goToHomeButton, nameof(Button.Clicked), OnDevBlogButtonClick);
    }

    protected override void OnShow()
    {
        _title.SetLocalizedText("ui_patch_note_dialog_title".ToLocalized(_manager.Settings.BuildVersion));
        _scroll.NormalizedPosition = Vector2.UnitY;
    }

    protected override void OnHide()
    {
        // Emptied before the call, so that a handler which subscribes again for a later showing
        // keeps its subscription.
        var onConfirm = OnConfirm;
        OnConfirm = null;
        onConfirm?.Invoke();
    }

    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    private void OnDevBlogButtonClick() => StoreConfig.Of(Stage).RedirectToDevBlog();
}
