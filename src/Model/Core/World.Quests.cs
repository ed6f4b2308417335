/*
 * Holds both systems, which Create builds before the player, QuestSystem first.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class World
{
    public QuestSystem QuestSystem { get; private set; } = null!;

    public BattlepassSystem BattlepassSystem { get; private set; } = null!;
}
