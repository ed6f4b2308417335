using Murvel.Client.Home;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Something that an objective needs first: an item, a pet or its workplace.</summary>
public sealed class PinnedQuestHudPanelSubjectSubItem : HudPart, IInstantiableUiElement
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _counter;

    public void SetupConditions(QuestSubjectStackCondition condition)
    {
        Show(condition.Stack.Name.ToLocalized(), condition.Stack.Sprite);
        _counter.ShowFraction(condition.Share.Got, condition.Share.Total);
    }

    public void SetupCatchPet(QuestSubjectCatchPetCondition condition)
    {
        var title = "mur_quest_subject_catch_name".ToLocalized().Replace("{avatarId}", condition.AvatarNameTerm.ToLocalized());
        Show(condition.HabitatTerm is { } habitat ? $"{title}: {habitat.ToLocalized()}" : title, "hudcatch");
        _counter.Value = "";
    }

    /// <summary>A building of a later level says what opens it.</summary>
    public void SetupBuilding(BuildingDescription building)
    {
        var name = building.View.Name.ToLocalized();
        var refusal = BuilderShortcut.GetBuildRefusal(World, building.UpgradeList[0]);
        Show(refusal is null ? "task_build".ToLocalized().Replace("{furnitureId}", name) : $"{name}: {refusal}", building.View.Sprite);
        _counter.Value = "";
    }

    private void Show(string title, string sprite)
    {
        _title.SetLocalizedText(title);
        _icon.ShowSprite(sprite);
    }
}
