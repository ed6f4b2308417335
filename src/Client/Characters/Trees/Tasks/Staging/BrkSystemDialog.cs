/*
 * Shows a two-button dialog when the task starts and stays Running until one of the buttons is
 * pressed. OnStart hands the dialog a callback for each button, Answer turns the pressed button
 * into a status, and OnUpdate only reports that status.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Asks the player, and succeeds for one of the two answers.</summary>
public sealed class BrkSystemDialog : BrkAction
{
    public SharedString header = new();
    public SharedString description = new();
    public SystemMessageDialog.IconType iconId;
    public SharedBool red = new();
    public SharedString firstButtonText = new();
    public SharedString secondButtonText = new();
    public ButtonToSuccess buttonToSuccess;

    private BehaviorStatus _taskStatus;

    public enum ButtonToSuccess
    {
        First,
        Second,
    }

    public override void OnStart()
    {
        // Set before the dialog is shown, so that the answer of an earlier run is gone and a new
        // one can't be overwritten.
        _taskStatus = BehaviorStatus.Running;
        Context.GameManager.SystemMessageDialog.Show(
            header.Text(), description.Text(), iconId, red.Value, firstButtonText.Text(), secondButtonText.Text(),
            () => Answer(ButtonToSuccess.First), () => Answer(ButtonToSuccess.Second), canClose: false);
    }

    public override BehaviorStatus OnUpdate() => _taskStatus;

    /// <summary>
    /// With buttonToSuccess at Second, pressing First compares unequal and gives the status for
    /// false.
    /// </summary>
    private void Answer(ButtonToSuccess button) => _taskStatus = (button == buttonToSuccess).ToStatus();
}
