namespace Murvel.Model.Core;

public sealed partial class References
{
    public AchievementsSystemDescription AchievementsSystem => field ??= Record<AchievementsSystemDescription>("achievements_system");

    public Descriptions<AchievementSubjectDescription> AchievementsSubjects =>
        field ??= Typed<AchievementSubjectDescription>("achievements_subjects");

    public Descriptions<AchievementDescription> Achievements => field ??= Keyed<AchievementDescription>("achievements");

    public Descriptions<AchievementsGroupDescription> AchievementsGroups =>
        field ??= Keyed<AchievementsGroupDescription>("achievements_groups");
}
