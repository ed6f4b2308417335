/*
 * Feeds small pieces of design to TestContent.Check, which judges them together with the game's
 * own content and returns the problems it finds. A fixture holds just what differs from the game,
 * and $remove takes something out. The tests compare the messages, some with line and column, so
 * rewording a message or moving text in a fixture breaks them. Most fixtures hold one mistake and
 * expect one problem, which also shows that no follow-up errors are told.
 */
namespace Murvel.Model.Tests.Core;

public sealed class DesignCheckerTests
{
    /// <summary>
    /// An empty fixture changes nothing, so a failure here points to the game's content itself.
    /// </summary>
    [Fact]
    public void TheGamesContentIsInOrder() => Assert.Empty(TestContent.Check("{}"));

    [Fact]
    public void AllMistakesAreToldAtOnceWithTheirPlaces()
    {
        var problems = TestContent.Check("""
            {
              "animation_views": { "wave": { "animation_indx": 1 }, "late": { "animation_index": "soon" } },
              "emotion_views": { "a": { "animation_id": "wvae" }, "b": { "animation_id": "late" }, "c": { "animaton_id": "wave" } },
              "right_panel_buttons": { "d": { "type": "pets" }, "e": { "type": "default", "name": "loading_phrase_0" } },
              "fx_view": {},
              "news_common": { "button_types": { "f": { "action": "Shoop" } } },
            }
            """);

        // Emotion b is absent from the list: the animation it names exists, faulty as it is.
        // Emotion c is told once, with the missing field and the misspelt one in a single message.
        string[] expected =
        [
            "fixture(2,34): error: animation_views: nothing reads 'animation_indx'; did you mean 'animation_index'?",
            "fixture(2,67): error: animation_views 'late': 'animation_index' is a whole number, not \"soon\"",
            "fixture(3,45): error: emotion_views 'a': no 'wvae' in animation_views; did you mean 'wave'?",
            "fixture(3,93): error: emotion_views 'c': 'animation_id' is missing; did you mean it by 'animaton_id'?",
            "fixture(4,43): error: right_panel_buttons 'd': no RightPanelButtonDescription of type 'pets'; did you mean 'pet'?",
            "fixture(4,87): error: right_panel_buttons 'e': no term 'loading_phrase_0'; did you mean 'loading_phrase_1'?",
            "fixture(5,3): error: fx_view: there is no such table; did you mean 'fx_views'?",
            "fixture(6,45): error: news_common: 'action' is one of Url, Shop, OperatorEvent, DevBlog, BrackmorHub, not \"Shoop\"",
        ];
        // The texts are sorted by character, so the expected ones stand in that order. It matches
        // the order of lines only while line numbers have one digit.
        Assert.Equal(expected, problems.Select(problem => problem.ToString()).Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("""{ "player": { "demanding_save": "$remove" } }""", "player: 'demanding_save' is missing")]
    [InlineData("""{ "chat": "$remove" }""", "the table 'chat' has no file")]
    public void WhatIsMissingIsToldAndTheGameRefusesIt(string design, string message)
    {
        Assert.Equal(message, Assert.Single(TestContent.Check(design)).Message);
        // Loading stops with an exception at the very gap that the check reports as a message.
        Assert.Throws<KeyNotFoundException>(() => TestContent.Load(design));
    }

    /// <summary>
    /// A circle is told once, whichever of its records the search could start from. In the third
    /// case the way leads from a requirement through two amounts back to the requirement, and the
    /// message names just the steps in the requirements table, hence a &gt; a.
    /// </summary>
    [Theory]
    [InlineData(
        """
        "quests": { "a": { "version": "1.0.0", "next_quest_ids": ["b"] }, "b": { "version": "1.0.0", "next_quest_ids": ["a"] } }
        """,
        "quests lead in a circle: a > b > a")]
    [InlineData(
        """
        "requirements": { "a": { "type": "external", "requirement_id": "b" }, "b": { "type": "external", "requirement_id": "a" } }
        """,
        "requirements lead in a circle: a > b > a")]
    [InlineData(
        """
        "requirements": { "a": {
          "type": "greater", "first": { "type": "external", "amount_id": "b" }, "second": { "type": "single", "amount": 1 } } },
        "amounts": {
          "b": { "type": "external", "amount_id": "c" },
          "c": { "type": "critical", "requirement": { "type": "external", "requirement_id": "a" },
            "regular": { "type": "single", "amount": 1 }, "critical": { "type": "single", "amount": 2 } } }
        """,
        "requirements lead in a circle: a > a")]
    [InlineData(
        """
        "stack_collections": { "g": { "a": [{ "items": [{ "stack_collection_id": "a" }] }] } }
        """,
        "stack_collections lead in a circle: a > a")]
    public void RecordsThatLeadBackToThemselvesAreTold(string table, string message) =>
        Assert.EndsWith(message, Assert.Single(TestContent.Check($"{{ {table} }}")).Message);

    [Fact]
    public void ANumberThatHasNoSensibleDefaultHasToBeStated() => Assert.EndsWith(
        "attacks, and has no 'attack_speed_modifier'",
        Assert.Single(TestContent.Check(
            """{ "avatars": { "cave_spirit_1": { "stats": { "attack_speed_modifier": "$remove" } } } }""")).Message);

    /// <summary>
    /// A max_level is not part of its own range: the first entry ends below 14 and the second
    /// starts at 15, which leaves level 14 without a rule.
    /// </summary>
    [Fact]
    public void ALevelWithoutARuleForHungerIsTold() => Assert.EndsWith(
        "No modifiers for slot \"food\" and level 14",
        Assert.Single(TestContent.Check(
            """{ "cooking_common": { "debuffs": { "hunger": { "modifiers": [{ "max_level": 14 }, { "min_level": 15 }] } } } }""")).Message);

    /// <summary>
    /// The opposite of the case with the attack speed: this field may go, and no problem may be
    /// told.
    /// </summary>
    [Fact]
    public void AHouseMayLeaveOutItsCapacity() =>
        Assert.Empty(TestContent.Check("""{ "buildings": { "mur_building_house_earth_3": { "capacity": "$remove" } } }"""));

    [Fact]
    public void AColourWithASharpSignIsTold() => Assert.EndsWith(
        "Sharp sign # is prohibited. Remove sharp from '#ff8800'",
        Assert.Single(TestContent.Check("""{ "stats": { "glow": { "color": "#ff8800" } } }""")).Message);

    /// <summary>
    /// Clearing the tool without the weapon is a mistake, and so is the reverse. The third row
    /// clears both and fails for the override time alone, even though that is 0. The fourth needs
    /// the override ids next to the index.
    /// </summary>
    [Theory]
    [InlineData("'clear_tool': true", "doesn't clear the weapon. Built-in animations (json) doesn't control weapon visibility")]
    [InlineData("'clear_weapon': true", "doesn't clear the tool. Built-in animations (json) doesn't control tool visibility")]
    [InlineData("'clear_weapon': true, 'clear_tool': true, 'clear_items_override_time': 0",
        "ClearItemsOverrideTime isn't supported anymore. Use animation events instead (ask tech artists)")]
    [InlineData("'animation_override_ids': { 'biped/wave': 'wave' }, 'animation_index': 1",
        "AnimationIndex != 0. Dynamic actions (overrides) support only 0 (ask tech artists)")]
    public void WhatAnimationsDoNotDoIsTold(string view, string message) => Assert.EndsWith(
        $"Animation `a`: {message}",
        Assert.Single(TestContent.Check($$"""{ "animation_views": { "a": { {{view.Replace('\'', '"')}} } } }""")).Message);

    /// <summary>
    /// The misspelt product is found both as a single value and inside a list, where its correct
    /// neighbour causes no problem.
    /// </summary>
    [Theory]
    [InlineData("""{ "shop_v2_packs": { "offer_advert": { "payment": { "transaction_id": "murvel_smal_a" } } } }""")]
    [InlineData("""{ "pets_common": { "bought_pet_slots_iap_transaction_ids": ["murvel_small_a", "murvel_smal_a"] } }""")]
    public void AStoreProductThatNoPriceGroupListsIsTold(string design) => Assert.EndsWith(
        "no 'murvel_smal_a' in the transactions of shop_v2_transaction_groups; did you mean 'murvel_small_a'?",
        Assert.Single(TestContent.Check(design)).Message);

    [Fact]
    public void AMistakeInAFamilyIsToldWhereTheAuthorWroteIt()
    {
        var problems = TestContent.Check("""
            { "emotion_views": { "e_${id}": {
              "$for": { "id": ["lost_for_good"] },
              "animation_id": "${id}" } } }
            """);
        Assert.Equal("fixture(2,20): error: emotion_views 'e_lost_for_good': no 'lost_for_good' in animation_views", Assert.Single(problems).ToString());
    }

    /// <summary>
    /// The game's own content passes in each row, so a problem can come only from the changed copy.
    /// A wrong type is told with the variation it appears in, while a mod that cannot be applied is
    /// told as a failure of the mutator.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "set", "address": ["news_common", "min_level"], "value": 9 }""", null)]
    [InlineData("""{ "type": "set", "address": ["news_common", "min_level"], "value": true }""", "is a whole number, not True (in the variation 'v')")]
    [InlineData("""{ "type": "change", "address": ["news_common", "lost"], "value": 1 }""", "the mutator 'm' fails: no key lost")]
    public void TheContentIsAlsoCheckedUnderEachMutator(string mod, string? message)
    {
        // The mutator refers to a variation, so the fixture has to define v as well, or that gap
        // would be a problem of its own.
        var problems = TestContent.Check($$"""
            { "ab_variations": { "v": { "exit_policy": "free" } }, "reference_mutators": { "m": { "ab_variation_id": "v", "mods": [{{mod}}] } } }
            """);
        if (message is null)
            Assert.Empty(problems);
        else
            Assert.Contains(message, Assert.Single(problems).Message);
    }
}
