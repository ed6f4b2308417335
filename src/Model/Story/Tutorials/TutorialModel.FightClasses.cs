using Murvel.Model.Pets;

namespace Murvel.Model.Story;

/// <content>The windows that explain a murvel's fight class.</content>
public sealed partial class TutorialModel
{
    private readonly HashSet<AvatarFightClassDescription> _fightClassesShownInSession = [];

    private Dictionary<string, int> ClassShownCount => data.AvatarFightClassTutorial.ClassShownCount;

    public void SetAvatarFightClassTutorialDialogShown(AvatarFightClassDescription? fightClass)
    {
        if (fightClass is null)
            return;

        ClassShownCount[fightClass.Id] = ClassShownCount.GetValueOrDefault(fightClass.Id) + 1;
        _fightClassesShownInSession.Add(fightClass);
    }

    /// <summary>A class is explained at home, at most once a run and so many times in all, within a range of story levels.</summary>
    public bool CheckDialogDisplayRequirements(AvatarFightClassDescription? fightClass) =>
        fightClass is not null
        && !_fightClassesShownInSession.Contains(fightClass)
        && ClassShownCount.GetValueOrDefault(fightClass.Id) < fightClass.TutorialShowCount
        && world.Player.BattlepassLevel >= Description.MinRequiredBpLevelForFightClassTutorial
        && world.Player.BattlepassLevel <= Description.MaxRequiredBpLevelForFightClassTutorial
        && world.GlobalMapMovement.IsInsideHomeLocation;
}
