/*
 * Holds the achievement, diary, quest pool and migration models, which the constructor builds over
 * saved records.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public AchievementsSystem AchievementsSystem { get; }

    public SettlerDiaryModel SettlerDiary { get; }

    public QuestPoolCollectionModel QuestPoolCollection { get; }

    public RegularMigrationsModel RegularMigrations { get; }
}
