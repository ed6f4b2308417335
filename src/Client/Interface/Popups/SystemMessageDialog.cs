using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>
/// Messages about the game as a program: no connection, updates, a full disk, quitting. The messages themselves are in
/// <c>SystemMessageDialog.Messages.cs</c>.
/// </summary>
[TypeKey<DialogController>("system_message")]
public sealed partial class SystemMessageDialog : ModalDialogController
{
    [Authored] private Text _header;
    [Authored] private Text _description;
    [Authored] private Text _firstButtonText;
    [Authored] private Text _secondButtonText;
    [Authored] private Button _secondButton;
    [Authored] private SceneObject _secondKey;
    [Authored] private SceneObject _quitKey;
    [Authored] private Image _icon;
    [Authored] private Color _defaultTint = Color.White;
    [Authored] private Color _redTint = Color.White;

    /// <summary>In the order of <see cref="IconType"/>.</summary>
    [Authored] private List<Sprite> _sprites = [];

    private Action? _onFirstButton;
    private Action? _onSecondButton;
    private bool _canClose;

    public enum IconType
    {
        IconYourProgress,
        IconConnectLost,
        IconConnectNotFound,
        IconDisconnect,
        IconSystem,
        IconCloseApp,
        IconUpdate,
        IconSaveFail,
        None,
    }

    /// <summary>While it is open already, its texts, buttons and callbacks are replaced.</summary>
    /// <param name="header">A term, as all texts here.</param>
    /// <param name="red">For what went wrong.</param>
    /// <param name="firstButtonText">None hides the button; the same for the second one.</param>
    /// <param name="canClose">The player may leave it without a choice.</param>
    /// <param name="descriptionArgs">Fill the places of the description.</param>
    public void Show(
        string header,
        string description,
        IconType icon,
        bool red,
        string? firstButtonText,
        string? secondButtonText,
        Action? onFirstButton,
        Action? onSecondButton,
        bool canClose,
        params object[] descriptionArgs)
    {
        _header.Term = header;
        if (descriptionArgs.Length > 0)
            _description.SetLocalizedText(description.ToLocalized(descriptionArgs));
        else
            _description.Term = description;
        _firstButtonText.Term = firstButtonText;
        _secondButtonText.Term = secondButtonText;
        var hasIcon = (int)icon < _sprites.Count;
        _icon.Owner.SetActive(hasIcon);
        if (hasIcon)
            _icon.Sprite = _sprites[(int)icon];
        _icon.Color = _header.Color = red ? _redTint : _defaultTint;
        _confirmButton!.Owner.SetActive(!string.IsNullOrEmpty(firstButtonText));
        _secondButton.Owner.SetActive(!string.IsNullOrEmpty(secondButtonText));
        _secondKey.SetActive(false);
        _quitKey.SetActive(false);
        _confirmButton.Navigation = NavigationMode.Automatic;
        ShowAsMain(_confirmButton, _firstButtonText, true);
        ShowAsMain(_secondButton, _secondButtonText, string.IsNullOrEmpty(firstButtonText));
        (_canClose, _onFirstButton, _onSecondButton) = (canClose, onFirstButton, onSecondButton);
        Show();
    }

    protected override void OnInit() => Listen(_secondButton, nameof(Button.Clicked), OnSecondButton);

    protected override void OnShow()
    {
    }

    protected override void OnHide() => (_onFirstButton, _onSecondButton) = (null, null);

    // Hiding forgets the callbacks, and they may show the next message.
    protected override void OnConfirmButtonClick()
    {
        var onFirstButton = _onFirstButton;
        base.OnConfirmButtonClick();
        onFirstButton?.Invoke();
    }

    protected override void OnBackgroundButtonClick()
    {
        if (_canClose)
            base.OnBackgroundButtonClick();
    }

    protected override void OnNativeReturn()
    {
        if (_canClose)
            base.OnNativeReturn();
    }

    /// <summary>A second button without a first one is what the player is to use.</summary>
    private void ShowAsMain(Button button, Text text, bool isMain)
    {
        var theme = Stage.Ui.Theme;
        button.Get<Image>()!.Color = theme.Color(isMain ? "accent" : "button");
        text.Color = theme.Color(isMain ? "onAccent" : "ink");
    }

    private void OnSecondButton()
    {
        if (!IsShow)
            return;
        var onSecondButton = _onSecondButton;
        base.OnBackgroundButtonClick();
        onSecondButton?.Invoke();
    }
}
