namespace Murvel.Client.Places;

/// <summary>The modes of a location's interface, of which one is on.</summary>
public enum BattleUiState
{
    Default,
    Builder,
    Replay,
    DefenceOverview,
    Binoculars,
}
