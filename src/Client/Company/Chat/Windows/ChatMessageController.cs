/*
 * Shows one chat message in a row of the list and turns clicks on that row into events. Init has
 * to come before the first RefreshModel, since it hooks up the buttons and remembers the material
 * that RefreshModel falls back to. RefreshModel may then run many times on the same row. Both
 * click handlers read the view state that it stored last, so a click reports the message on show
 * at that moment.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A row of the chat. Its template is <c>chat/Message</c>.</summary>
public sealed class ChatMessageController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Text _senderText;
    [Authored] private Button _senderButton;
    [Authored] private Text _messageText;
    [Authored] private Button _button;
    [Authored] private SceneObject _messageBackground;
    [Authored] private SceneObject _actionButton;
    [Authored] private Text _actionLabel;
    [Authored] private LadderDivisionIconController _divisionIcon;
    [Authored] private AchievementIconsController _achievementIcons;

    private ChatMessageViewState? _viewState;
    private Material? _defaultMaterial;

    public event Action<ChatMessageViewState>? OnSelected;

    public event Action<ChatMessageViewState>? OnSenderSelected;

    [Authored] public List<MessageSettings> Settings { get; private set; } = [];

    public void Init(GameManager manager)
    {
        // Read before any style can replace it, so that a row which had a styled message gets its
        // plain look back for one without a material.
        _defaultMaterial = _messageText.Material;
        _achievementIcons.Init(manager);
        Listen(_button, nameof(Button.Clicked), () =>
        {
            if (_viewState is { } chosen)
                OnSelected?.Invoke(chosen);
        });
        Listen(_senderButton, nameof(Button.Clicked), () =>
        {
            if (_viewState is { } chosen)
                OnSenderSelected?.Invoke(chosen);
        });
    }

    public void RefreshModel(ChatMessageViewState viewState)
    {
        _viewState = viewState;
        var style = viewState.SelectSettings(Settings);
        _messageText.SetLocalizedText(viewState.GetText(style));
        _senderText.SetLocalizedText(viewState.GetSenderName(style));
        _messageText.Material = _senderText.Material = style?.Material ?? _defaultMaterial;
        // The sender can be pressed only on another player's message, not on system texts,
        // reserved senders or the player's own rows.
        _senderButton.Interactable = viewState is { IsUserMessage: true, IsMineMessage: false };
        var hasAction = style is { ShowActionButton: true };
        _messageBackground.SetActive(hasAction);
        _actionButton.SetActive(hasAction);
        if (style is { ActionButtonTerm.Length: > 0 })
            _actionLabel.Term = style.ActionButtonTerm;

        var division = viewState.GetClanDivisionDescription();
        // No division hides the whole icon, so a reused row doesn't keep that of its last message.
        _divisionIcon.Owner.SetActive(division is not null);
        _divisionIcon.SetupView(division);
        _achievementIcons.Setup(viewState.Achievements.Select(static one => (one.AchievementId ?? "", one.Stage)));
    }
}
