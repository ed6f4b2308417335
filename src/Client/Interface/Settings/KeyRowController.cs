/*
 * Shows one action's key and reports clicks on it. The row doesn't read the keyboard or assign
 * anything: it raises Clicked with itself as the argument, and its owner switches it with
 * SetAwaiting.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An action and its key. A click asks for another one.</summary>
public sealed class KeyRowController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private SceneObject _key;
    [Authored] private SceneObject _question;

    public event Action<KeyRowController>? Clicked;

    [Authored] public ButtonName ButtonName { get; set; }

    /// <summary>
    /// Exactly one of the two objects is active: the question while a key is awaited, the key
    /// otherwise.
    /// </summary>
    public void SetAwaiting(bool awaits)
    {
        _key.SetActive(!awaits);
        _question.SetActive(awaits);
    }

    protected override void OnCreate() => Listen(_button, nameof(Button.Clicked), () => Clicked?.Invoke(this));
}
