/*
 * Keeps one flag for a state, true unless set otherwise, which Apply writes to the button's
 * Interactable and Take reads back from it.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Lets a button be used in some states.</summary>
public sealed class StateButton : StateElement<Button, StateButtonInfo>;

public sealed class StateButtonInfo : StateInfo<Button>
{
    public bool Interactable { get; set; } = true;

    public override void Apply(Button target) => target.Interactable = Interactable;

    public override void Take(Button target) => Interactable = target.Interactable;
}
