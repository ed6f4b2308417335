/*
 * Checks how recipes are priced, learned, saved and refunded. A test builds a TestWorld, in one
 * case with JSON that overrides part of the design, then acts on the player's recipes and reads
 * the outcome from the player or from the RecipeDescription. Reload sends the state through a
 * save, so objects taken from the player must be read again afterwards.
 */
using Murvel.Model.Home;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Home;

public class RecipeTests
{
    private const string Bow = "mur_weapon_range_bow_1_common";

    private const string Blueprints = $$"""
        { "recipes": { "{{Sword}}": { "required_blueprint_parts": 3 },
                       "{{Bow}}": { "required_blueprint_parts": 1, "prev_recipe_id": "{{Sword}}" } } }
        """;

    /// <summary>
    /// A fraction is rounded up, so 5 × 0.5 = 2.5 costs 3. A factor of 0 leaves the price alone, 2
    /// does not raise it, and with 0.5 even an amount of 0 costs 1.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 5)]
    [InlineData(5, 0.5, 3)]
    [InlineData(5, 0.01, 1)]
    [InlineData(5, 2, 5)]
    [InlineData(0, 0.5, 1)]
    public void AFactorRoundsAPriceUp(int amount, float discount, int price) =>
        Assert.Equal(price, RecipeDescription.CalculateRecipeAmount(amount, discount));

    [Fact]
    public void BlueprintPartsTeachARecipeOnceTheOneBeforeIsKnown()
    {
        var test = new TestWorld(Blueprints);
        test.SetStoryLevel(20);
        var (recipes, sword, bow) = (test.Player.Recipes, test.References.Recipes[Sword], test.References.Recipes[Bow]);
        List<string> learned = [];
        recipes.OnLearned += learned.Add;

        // The bow gets its single part first, so only the unknown sword holds it back.
        recipes.AddBlueprintPart(bow);
        Assert.Equal("Learn the recipe before it first", bow.LocalizeStatus(forCell: false, test.World));
        // Three parts are enough; the two extra ones must not report the sword again. The bow then
        // waits for LearnRecipesIfPossible.
        for (int i = 0; i < 5; i++)
            recipes.AddBlueprintPart(sword);
        Assert.Equal([Sword], learned);
        recipes.LearnRecipesIfPossible();
        Assert.Equal([Sword, Bow], learned);

        test.Reload();
        Assert.True(test.Player.Recipes.CanCraft(bow));
        Assert.Equal((2, 2), (test.Player.Recipes.CountChanged(), test.Player.TechnologiesModel.CountNew()));
    }

    [Fact]
    public void TheStoryLevelUnlocksRecipes()
    {
        var test = new TestWorld();
        var recipe = test.References.Recipes["mur_tools_axe_2"];
        test.SetStoryLevel(recipe.RequiredMinBpLevel - 1);
        Assert.Equal($"Unlocks on page {recipe.RequiredMinBpLevel} of the Ship's Log", recipe.LocalizeStatus(forCell: false, test.World));

        test.SetStoryLevel(recipe.RequiredMinBpLevel);
        Assert.True(test.Player.Recipes.CanCraft(recipe));
    }

    [Fact]
    public void WhatTheDesignNoLongerHasIsDroppedFromASave()
    {
        var test = new TestWorld();
        // Had this entry survived the reload, CountChanged would give 1. The sword still exists,
        // so one new technology remains.
        test.Profile.Player.RecipesData["gone"] = new RecipeData { Changed = true };
        test.Profile.Player.Technologies.NewTechnologies.AddRange(["gone", Sword]);
        test.Reload();

        Assert.Equal((0, 1), (test.Player.Recipes.CountChanged(), test.Player.TechnologiesModel.CountNew()));
    }

    [Fact]
    public void TwoIngredientsDoNotCountTheSameFreeCell()
    {
        var test = BareBase();
        test.FillBag();
        // One free cell takes the refund of one plank, but not of 51, nor the sword's separate
        // ingredients.
        test.Bag.Cells.First().Remove();

        Assert.True(test.References.Recipes[Plank].CheckRecipeRefund(test.Storage, 0));
        Assert.False(test.References.Recipes[Plank].CheckRecipeRefundMultiple(test.Storage, 51, 0));
        Assert.False(test.References.Recipes[Sword].CheckRecipeRefund(test.Storage, 0));
    }
}
