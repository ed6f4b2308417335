using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows what a building still needs to be finished.</summary>
[TypeKey<UseBehaviorBase>("collection", "nexus")]
public class UseCollectionBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    private const string LevelTerm = "ui_hud_hint_collection_required_player_level";

    protected override void Open(IBuildingUseTarget target)
    {
        var collection = target.Building.Collection;
        if (collection?.Description.Recipe is { } recipe && Player.BattlepassLevel < recipe.RequiredMinBpLevel)
        {
            target.ShowNotice(LevelHint(target.Building, recipe));
            return;
        }

        if (collection is { IsCompleted: true, Description.View: { PostFinalizeDialogText.Length: > 0 } view })
        {
            ShowMessage(view.PostFinalizeDialogHeader, view.PostFinalizeDialogText);
            return;
        }

        // A charge has all that it needs.
        if (target is BuildingController site && collection is { IsCompleted: false, Description.View.FuseTime: > 0 and var seconds })
        {
            site.LightFuse(seconds);
            return;
        }

        Manager.DialogsManager.ShowFullscreenDialog(target.Building switch
        {
            NexusBuildingModel => new NexusTreeDialogContext(target.Building, Location),
            RewardBuildingCollectionBuildingModel => new RewardBuildingCollectionDialogContext(target.Building, Location),
            _ => new CollectionDialogContext(target.Building, Location),
        });
    }

    /// <summary>Some sites have a sign of their own, and a landmark is worked on rather than raised by a level.</summary>
    private string LevelHint(BuildingModel building, RecipeDescription recipe) =>
        building.Description.SubType.Replace("mur_building_idle", LevelTerm) switch
        {
            var sign when Translator.HasTranslation(sign) => sign.ToLocalized(recipe.RequiredMinBpLevel),
            _ when building.Collection?.Description.View is { InfoText.Length: > 0, FinalizeActionText: var work } =>
                "ui_hud_hint_taught_on_page".ToLocalized(work.ToLocalized(), recipe.RequiredMinBpLevel),
            _ when World.References.Technologies.TechnologyByRecipeId.TryGetValue(recipe.Id, out var taught) =>
                "ui_hud_hint_taught_on_page".ToLocalized(taught.GetLocalizedName(World), recipe.RequiredMinBpLevel),
            _ => LevelTerm.ToLocalized(recipe.RequiredMinBpLevel),
        };
}
