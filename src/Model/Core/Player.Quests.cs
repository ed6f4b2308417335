namespace Murvel.Model.Core;

public sealed partial class Player
{
    public SettlerDiaryModel SettlerDiary { get; }

    public QuestPoolCollectionModel QuestPoolCollection { get; }
}
