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

    /// <summary>Letters beside the name of a building.</summary>
    private const int RoomForMaterials = 30;

    private QuestSubjectCatchPetCondition? _wild;
    private bool _isWildHere;
    private BuildingDescription? _missing;
    private int _missingMaterials;
    private double _looksAgainAt;

    public void SetupConditions(QuestSubjectStackCondition condition)
    {
        Show(condition.Stack.Name.ToLocalized(), condition.Stack.Sprite);
        _counter.ShowFraction(condition.Share.Got, condition.Share.Total);
    }

    /// <summary>Where it lives is only told while none is about.</summary>
    public void SetupCatchPet(QuestSubjectCatchPetCondition condition)
    {
        var isHere = IsAbout(condition);
        var title = "mur_quest_subject_catch_name".ToLocalized().Replace("{avatarId}", condition.AvatarNameTerm.ToLocalized());
        Show(condition.HabitatTerm is { } habitat && !isHere ? $"{title}: {habitat.ToLocalized()}" : title, "hudcatch");
        _counter.Value = "";
        (_wild, _isWildHere, _looksAgainAt) = (condition, isHere, Now + 1);
    }

    /// <summary>
    /// What a building still lacks stands beside its name. One of a later level says what opens it, and a house that stands already is full.
    /// </summary>
    public void SetupBuilding(BuildingDescription building)
    {
        var name = building.View.Name.ToLocalized();
        var first = building.UpgradeList.FirstOrDefault(static tier => tier.BuildRecipe is not null);
        var refusal = BuilderShortcut.GetBuildRefusal(World, first);
        var storage = World.GlobalMap.HomeBuilder?.StorageInventories;
        var lack = storage is null ? null : MissingMaterials.List(PriceOf(building), storage, World, RoomForMaterials);
        var house = building as MurvelHouseBuildingDescription;
        var isFull = house is not null && World.Player.Pets.PetWorkers.GetCapacityForElement(house.Element) > 0;
        Show(
            isFull ? BuilderShortcut.GetBedHint(World, house!)
                : refusal is not null ? $"{name}: {refusal}"
                : "task_build".ToLocalized().Replace("{furnitureId}", name) + (lack is null ? "" : $" ({lack})"),
            building.View.Sprite);
        _counter.Value = "";
        if (storage is not null && refusal is null && !isFull)
            (_missing, _missingMaterials, _looksAgainAt) = (building, MissingMaterials.Count(PriceOf(building), storage), Now + 1);
    }

    /// <summary>The task of the Ship's Log that opens what the objective needs.</summary>
    public void SetupLogTask(BattlepassTaskModel task)
    {
        Show(
            (task.IsCompleted ? "task_log_claim" : "task_log_first").ToLocalized(task.Description.GenerateDescription(World)),
            task.Battlepass.Description.View.PanelButtonIcon);
        _counter.Value = "";
        if (task is { IsCompleted: false, Description.Amount: > 1 })
            _counter.ShowFraction(task.ProgressAmount, task.Description.Amount);
    }

    protected override void OnUpdate()
    {
        if ((_wild is null && _missing is null) || Now < _looksAgainAt)
            return;
        _looksAgainAt = Now + 1;
        if (_wild is not null && IsAbout(_wild) != _isWildHere)
            SetupCatchPet(_wild);
        else if (_missing is not null && World.GlobalMap.HomeBuilder?.StorageInventories is { } storage
            && MissingMaterials.Count(PriceOf(_missing), storage) != _missingMaterials)
            SetupBuilding(_missing);
    }

    private static RecipeDescription? PriceOf(BuildingDescription building)
    {
        foreach (var tier in building.UpgradeList)
        {
            if (tier.BuildRecipe is { } price)
                return price;
        }

        return null;
    }

    private bool IsAbout(QuestSubjectCatchPetCondition wild)
    {
        foreach (var character in Manager.BattleController?.Location.Characters.GetValues() ?? [])
        {
            if (character.AvatarDescription.PetSkin == wild.ProtoPet.PetSkin && CreatureFilter.IsCatchTarget(character, World))
                return true;
        }

        return false;
    }

    private void Show(string title, string sprite)
    {
        (_wild, _missing) = (null, null);
        _title.SetLocalizedText(title);
        _icon.ShowSprite(sprite);
    }
}
