using Murvel.Client.Characters;

namespace Murvel.Client.Places;

/// <content>What flies and what is about to blow up.</content>
public sealed partial class BattleController
{
    public LocationActionsController LocationActions { get; } = new();

    public ProjectileScenariosManager ProjectileScenariosManager { get; } = new();
}
