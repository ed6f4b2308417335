/*
 * Exposes the elements of the ring window so that the code that opens the dialog can fill and
 * drive them. It holds no logic of its own. The setters are private: others may change what an
 * element shows but cannot swap the element.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>The parts of the <see cref="CanyonChallengeRingDialog"/>.</summary>
public sealed class CanyonChallengeRingDialogContainer : ControllerBase
{
    [Authored] public UiAnimator WindowAnimator { get; private set; }

    [Authored] public Button SkipAnimationButton { get; private set; }

    [Authored] public RewardItemController RingCell { get; private set; }

    [Authored] public Text RingName { get; private set; }

    [Authored] public Text RingStats { get; private set; }

    [Authored] public Text RingLimits { get; private set; }

    /// <summary>
    /// A separate element from RingLimits; text set on one does not reach the other.
    /// </summary>
    [Authored] public Text RingLimitsOnImage { get; private set; }

    [Authored] public Text Hint { get; private set; }

    [Authored] public Button RerollButton { get; private set; }

    [Authored] public Text RerollAmount { get; private set; }

    /// <summary>
    /// Holds a whole group, so the price can be switched on or off apart from the texts and icon
    /// that fill it.
    /// </summary>
    [Authored] public SceneObject RerollPriceRoot { get; private set; }

    [Authored] public Image PriceIcon { get; private set; }

    [Authored] public Text RerollPrice { get; private set; }

    [Authored] public SceneObject VipFreeRerollTextRoot { get; private set; }
}
