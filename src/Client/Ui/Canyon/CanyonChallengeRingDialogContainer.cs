/*
 * Holds the authored references to the reward cell, the texts and the reroll button of the ring
 * dialog; it has no behaviour of its own.
 */
namespace Murvel.Client.Ui.Canyon;

/// <summary>The parts of the <see cref="CanyonChallengeRingDialog"/>.</summary>
public sealed class CanyonChallengeRingDialogContainer : ControllerBase
{
    [Authored] public RewardItemController RingCell { get; private set; }

    [Authored] public Text RingName { get; private set; }

    [Authored] public Text RingStats { get; private set; }

    [Authored] public Text Hint { get; private set; }

    [Authored] public Button RerollButton { get; private set; }

    [Authored] public Text RerollPrice { get; private set; }
}
