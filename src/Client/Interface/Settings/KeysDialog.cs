/*
 * Lets the player give an action another key. A click on a row calls Await, OnUpdate then looks
 * for a pressed key, and Choose assigns it through the GamepadManager. The fields _awaiting and
 * _isListening together hold the state, and AwaitKey tells the manager when a choice begins and
 * ends.
 */
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>The settings' page of keys: shows what each does, and lets the player choose others.</summary>
[TypeKey<DialogController>("settings_keys")]
public sealed class KeysDialog : ModalDialogController
{
    /// <summary>
    /// Leaves out the enum's lowest value.
    /// </summary>
    private static readonly Key[] AllKeys = Enum.GetValues<Key>()[1..];

    [Authored] private KeyRowController[] _rows;
    [Authored] private Button _resetButton;
    [Authored] private Text _hint;

    private KeyRowController? _awaiting;

    /// <summary>The press that chose the line is over.</summary>
    private bool _isListening;

    private GamepadManager Gamepad => _manager.GamepadManager;

    protected override void OnInit()
    {
        foreach (var row in _rows)
            Listen(row, nameof(row.Clicked), (KeyRowController clicked) => Await(clicked));
        Listen(_resetButton, nameof(Button.Clicked), Reset);
    }

    protected override void OnShow() => Await(null);

    protected override void OnHide()
    {
        Await(null);
        // Ends the waiting at once instead of leaving it to OnUpdate.
        Gamepad.AwaitKey(false);
    }

    protected override void OnUpdate()
    {
        // The key that was chosen must not also do what it now means.
        if (_awaiting is null)
        {
            // After a choice, AwaitKey(false) is put off to the next update, so the press is still
            // held back in the update in which it was made.
            if (_isListening)
                Gamepad.AwaitKey(false);
            _isListening = false;
            return;
        }

        // The first update after a click only sets the flag, and presses count from the one after
        // it.
        if (!_isListening)
        {
            _isListening = true;
            return;
        }

        foreach (var key in AllKeys)
        {
            if (Stage.Input.Pressed(key))
                Choose(_awaiting, key);
        }
    }

    private void Choose(KeyRowController row, Key key)
    {
        // A key that isn't free is ignored and the row goes on waiting. Escape passes this check
        // and ends the waiting without assigning.
        if (key != Key.Escape && !KeyboardActions.IsFree(key))
            return;
        Await(null);
        // Await has just cleared the flag. Setting it again makes the next OnUpdate call
        // AwaitKey(false).
        _isListening = true;
        if (key != Key.Escape)
            Gamepad.AssignKey(row.ButtonName, key);
        // Await refreshed the button before the key was assigned, so it has to be refreshed again.
        ShowReset();
    }

    /// <summary>
    /// Moves the waiting to the given row, or ends it on null. The previous row is restored first,
    /// so no two rows show the question. On null, AwaitKey(false) is left to the caller or to
    /// OnUpdate.
    /// </summary>
    private void Await(KeyRowController? row)
    {
        _awaiting?.SetAwaiting(false);
        (_awaiting, _isListening) = (row, false);
        row?.SetAwaiting(true);
        if (row is not null)
            Gamepad.AwaitKey(true);
        _hint.Term = row is null ? "ui_keys_hint" : "ui_keys_hint_press";
        ShowReset();
    }

    private void Reset()
    {
        Await(null);
        Gamepad.AwaitKey(false);
        Gamepad.ResetKeys();
        ShowReset();
    }

    private void ShowReset() => _resetButton.Interactable = Gamepad.Keys.IsChanged;
}
