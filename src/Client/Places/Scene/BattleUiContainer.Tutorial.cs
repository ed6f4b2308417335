/*
 * Holds the tutorial's view, which BattleUiController initialises with this whole container.
 */
using Murvel.Client.Story;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

public sealed partial class BattleUiContainer
{
    [Authored]
    public BattleTutorialUiController TutorialUi { get; private set; }
}
