namespace Murvel.Model.Core;

public sealed partial class World
{
    public BattlepassSystem BattlepassSystem { get; private set; } = null!;
}
