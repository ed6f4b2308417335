/*
 * Holds the views of the defence overview and of replays, which BattleUiController shows as its
 * State changes.
 */
using Murvel.Client.Company;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The modes with a free camera.</content>
public sealed partial class BattleUiContainer
{
    [Authored] public DefenceOverviewUiController DefenceOverviewUi { get; private set; }

    [Authored] public ReplayUiController ReplayUi { get; private set; }
}
