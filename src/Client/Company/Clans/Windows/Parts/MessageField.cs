using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>A text for the others of the clan, which whoever may can write anew in its place.</summary>
public sealed class MessageField : ControllerBase
{
    [Authored] private InputField _input;

    /// <summary>Shows that it can be written into.</summary>
    [Authored] private SceneObject _editIcon;

    private GameManager _manager = null!;
    private string _text = "";
    private bool _isEditing;

    /// <summary>The player has finished a text that differs from the one before; it is fit to be sent.</summary>
    public event Action<string>? Written;

    /// <summary>The player has ended the writing by a key, which leaves nothing selected.</summary>
    public event Action? Left;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _input.AcceptShownCharacters();
        Listen(_input, nameof(InputField.FocusGained), BeginEdit);
        Listen(_input, nameof(InputField.FocusLost), EndEdit);
        // The field lets go of the keyboard, which ends the editing: else nobody would notice what is written next.
        Listen(_input, nameof(InputField.Submitted), (string _) =>
        {
            Stage.Ui.Select(null);
            Left?.Invoke();
        });
    }

    public void Show(string text, bool canEdit)
    {
        // What the player is writing isn't taken away by news.
        if (_isEditing)
            return;

        _text = text;
        _input.Value = _manager.Censor.CensorText(text);
        _input.Interactable = canEdit;
        _editIcon.SetActive(canEdit);
    }

    protected override void OnDisable() => _isEditing = false;

    /// <summary>Others may read stars where the player has written a word.</summary>
    private void BeginEdit()
    {
        (_isEditing, _input.Value) = (true, _text);
        _editIcon.SetActive(false);
    }

    private void EndEdit()
    {
        if (!_isEditing)
            return;

        _isEditing = false;
        var text = _manager.Censor.CensorText(_input.GetWritten());
        if (_input.Value == _text || text == _text)
            Show(_text, canEdit: true);
        else
            Written?.Invoke(text);
    }
}
