namespace Murvel.Model.Core;

public sealed partial class Player
{
    public QuestPoolCollectionModel QuestPoolCollection { get; }
}
