/*
 * Gives access to the achievement tables and their system record, which are built from their raw
 * nodes on first read and then kept; only the subjects choose their class by a "type" in the data.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public AchievementsSystemDescription AchievementsDescription => field ??= Record<AchievementsSystemDescription>("achievements_system");

    public Descriptions<AchievementSubjectDescription> AchievementsSubjects =>
        field ??= CreateTypedDescriptions<AchievementSubjectDescription>("achievements_subjects");

    public Descriptions<AchievementDescription> Achievements => field ??= CreateDescriptions<AchievementDescription>("achievements");

    public Descriptions<AchievementsGroupDescription> AchievementsGroups =>
        field ??= CreateDescriptions<AchievementsGroupDescription>("achievements_groups");
}
