/*
 * Holds the tutorial's interface, which BattleUiController initialises, shows and disposes.
 */
namespace Murvel.Client.Battle;

public sealed partial class BattleUiContainer
{
    [Authored]
    public BattleTutorialUiController TutorialUi { get; private set; }
}
