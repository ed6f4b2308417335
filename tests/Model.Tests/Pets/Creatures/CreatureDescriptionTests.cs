/*
 * Checks the rules read from design data: relations between sides, rank lookup, spawn containers,
 * avatar filters and behaviour trees. Most tests load a small JSON design, either directly into a
 * description or over the game's content through TestContent or TestWorld, and then query the
 * result. Two tests hand broken records to the content checker and look for its messages through
 * ExpectProblems. Others use the game's own content, so a change to that data can fail them
 * without any change of code.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Pets;

public sealed class CreatureDescriptionTests
{
    /// <summary>
    /// Inheritance runs on both levels here: rules extend rules (hunt takes its attitude from hate)
    /// and sides extend sides (wolf from beast, lamb from sheep).
    /// </summary>
    private const string Relations = """
        {
          "info": {
            "default_rule": "calm",
            "rules_data": {
              "hunt": { "extend": "hate", "chase": true },
              "hate": { "attitude": "aggressive" },
              "calm": { "attitude": "neutral" },
              "like": { "attitude": "friendly" }
            }
          },
          "relations": {
            "wolf": { "extend": "beast", "rules": { "lamb": "hunt" } },
            "beast": { "rules": { "sheep": "hate", "beast": "like" } },
            "dog": { "extend": "beast", "rules": { "sheep": "like" } },
            "sheep": { "rules": {} },
            "lamb": { "extend": "sheep", "rules": {} }
          }
        }
        """;

    /// <summary>
    /// The owner's own rules come before those of the side it extends, and a rule for a target also
    /// covers sides that extend the target. Wolf has no rule for sheep, so beast's hate applies.
    /// Dog's like for sheep covers lamb and beats beast's hate. Sheep has no rules at all and falls
    /// back to the default, calm.
    /// </summary>
    [Theory]
    [InlineData("sheep", "wolf", "calm")]
    [InlineData("wolf", "sheep", "hate")]
    [InlineData("wolf", "lamb", "hunt")]
    [InlineData("dog", "lamb", "like")]
    [InlineData("wolf", "wolf", "like")]
    public void TheMostSpecificRuleOfTheOwnerApplies(string owner, string target, string rule)
    {
        var relations = new BehaviourRelationsDescription(JSONUtil.ReadJsonUnwrap(Relations));
        Assert.Equal(rule, relations.RelationTableLookup[relations.Relations[owner]][relations.Relations[target]].Id);
        // Hunt states no attitude itself, so Aggressive proves the inheritance, while its own
        // chase flag must stay readable from the node.
        Assert.Equal(Attitude.Aggressive, relations.Rules["hunt"].Attitude);
        Assert.True(relations.Rules["hunt"].DescriptionNode.GetBool("chase"));
    }

    /// <summary>
    /// Relations have a direction: the first name is the owner, whose view of the second is asked.
    /// </summary>
    [Theory]
    [InlineData("player", "machine", Attitude.Aggressive)]
    [InlineData("machine", "pet", Attitude.Aggressive)]
    [InlineData("invader", "pet_worker", Attitude.Neutral)]
    [InlineData("player", "wild", Attitude.Neutral)]
    [InlineData("pet", "player", Attitude.Friendly)]
    [InlineData("machine", "npc", Attitude.Friendly)]
    [InlineData("location", "player", Attitude.Friendly)]
    [InlineData("location", "pet_worker", Attitude.Friendly)]
    [InlineData("location", "invader", Attitude.Aggressive)]
    public void TheGamesSidesAreWhatThePlayerExpects(string owner, string target, Attitude attitude)
    {
        var relations = TestContent.References.BehaviourRelations;
        Assert.Equal(attitude, relations.FindRelationRule(relations.Relations[owner], relations.Relations[target]).Attitude);
    }

    /// <summary>
    /// Each record breaks one rule. For example, the rank list jumps from 1 to 3, and the resource
    /// object asks for both collect_all and collect_on_hit.
    /// </summary>
    [Fact]
    public void TheCheckerRefusesRecordsThatWouldFailInPlay() => ExpectProblems(
        """
        {
          "avatar_rank_rarities": { "odd": [{ "rank": 1 }, { "rank": 3 }] },
          "behaviour_objects": { "x": { "config": { "int": { "speed": 1 } } } },
          "proto_pets": { "x": { "pet_skin_id": "murvel_cat_1" } },
          "spirit_cave_rooms": { "x": { "number": 9 } },
          "canyon_challenge_waves": { "x": { "preset_id": "short", "number": 1, "mob_pack": "earth_1" } },
          "resource_objects": { "x": { "interact_behaviour": { "collect_all": true, "collect_on_hit": 2 } } }
        }
        """,
        "have a gap", "Invalid naming convention", "a kind of pet needs one", "needs a pack", "runs out", "several behaviours");

    /// <summary>
    /// Container a leads to b and b back to a, which would never end if it were expanded.
    /// </summary>
    [Fact]
    public void TheCheckerRefusesLinksThatWouldFailInPlay() => ExpectProblems(
        """
        {
          "avatar_containers": { "a": [{ "avatar_container_id": "b" }], "b": [{ "avatar_container_id": "a" }] },
          "resource_objects": { "x": { "drop": { "resource_object_id": "mur_resourse_object_tree_1" } } }
        }
        """,
        "contains itself", "'take_loot_inventory' is required");

    /// <summary>
    /// The replacement makes sheep extend lamb, which already extends sheep. Only the relation
    /// record has a brace after the name, so rules such as "sheep": "hate" stay untouched. The
    /// spacing in Relations must match the searched text, or nothing is replaced and no exception
    /// comes.
    /// </summary>
    [Fact]
    public void ARelationThatExtendsItselfIsRefused() => Assert.Throws<ApplicationException>(() =>
        new BehaviourRelationsDescription(
            JSONUtil.ReadJsonUnwrap(Relations.Replace("\"sheep\": { ", "\"sheep\": { \"extend\": \"lamb\", "))));

    [Fact]
    public void ARankOutsideTheRangeIsReportedAndClamped()
    {
        ExpectedLog.Error("above maximum. rank: 26 | max: 25");
        // Rank 26 yields the record of rank 25 instead of an exception, and the error above is
        // expected along with it.
        Assert.Equal(25, TestContent.References.AvatarRanks["common"].GetRank(26).Rank);
    }

    [Fact]
    public void ASpawnFollowsWeightsLevelsAndNestedContainers()
    {
        var test = new TestWorld("""
            { "avatar_containers": {
              "outer": [{ "avatar_container_id": "inner", "level_min": 5, "level_max": 20 }],
              "inner": [
                { "avatar_id": "mur_avatar_machine_drone", "weight": 1, "level_max": 10 },
                { "avatar_id": "mur_avatar_machine_tripod", "weight": 3 }
              ] } }
            """);
        var outer = test.References.AvatarContainers["outer"];
        var randomizer = new AvatarContainerRandomizer(test.World);

        // With weights 1 and 3 the drone should take a quarter of the picks, about 250 of 1000.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => Pick(5) == "mur_avatar_machine_drone"), 200, 300);
        // Level 11 is past the drone's level_max of 10, which leaves only the tripod. If the drone
        // could still be drawn at one in four, 50 picks would almost surely show it.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.Equal("mur_avatar_machine_tripod", Pick(11)));
        // The nested container would allow level 4, but the link to it starts at 5, so nothing can
        // be picked.
        Assert.Null(Pick(4));
        // The drone's limit inside the nested container splits the levels: 10 is the last with it
        // and 11 the first without. The outer link's own bounds, 5 and 20, are not in the list.
        Assert.Equal([10, 11], outer.CalculateLevelBarriers());

        string? Pick(int level)
        {
            List<AvatarContainerVariantDescription>? parents = null;
            var variant = randomizer.QuerySingleVariant(outer, new(test.Location.GenConditions, level), ref parents);
            // The path lists the container links that were followed, not the final variant. Here
            // that is the single link from outer to inner, and the list stays null when nothing
            // was picked.
            Assert.Equal(variant is null ? null : outer.SelfVariants, parents);
            return variant?.Avatar?.Id;
        }
    }

    /// <summary>
    /// A missing condition passes everything, but an empty id list passes nothing. Conditions are
    /// joined by "and": in the last case the id matches, yet the level filter refuses level 9.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{ "avatar_ids": [] }""", false)]
    [InlineData("""{ "avatar_filter_id": "element_earth" }""", true)]
    [InlineData("""{ "avatar_filter_id": "element_fire" }""", false)]
    [InlineData("""{ "avatar_filter_id": "level_10", "avatar_ids": ["mur_avatar_murvel_37_cat_1"] }""", false)]
    public void AFilterPassesAnEarthCatOfLevel9(string filter, bool passes)
    {
        var references = TestContent.References;
        var multi = new AvatarFilterMultiDescription(JSONUtil.ReadJsonUnwrap(filter), references);
        Assert.Equal(passes, multi.Check(references.Avatars["mur_avatar_murvel_37_cat_1"], 9));
    }

    [Fact]
    public void PoolSizesAddUpOverTheBehavioursThatShareATree()
    {
        var references = TestContent.Load("""
            {
              "behavior_designer_trees": { "shared": {} },
              "behaviours": {
                "a": { "type": "behavior_designer", "trees": { "shared": { "config": { "int": { "config_speed": 4 } } } } },
                "b": { "type": "behavior_designer", "trees": { "shared": {} } }
              },
              "behavior_designer_library": { "pool_parameters": { "expected_behaviours": { "a": 2, "b": 3 } } }
            }
            """);
        // Behaviours a and b both run the shared tree, so their expected counts of 2 and 3 add up
        // to 5.
        Assert.Equal(5, references.BehaviorDesignerLibrary.PoolParameters.ExpectedTrees["shared"]);
        // The config stays with the behaviour that set it, although the tree is shared.
        Assert.Equal(4, references.Behaviours.Get<BehaviorDesignerBehaviourDescription>("a").Configs["shared"].Int["config_speed"]);
    }

    [Fact]
    public void AScenarioRemembersItsVariables()
    {
        var test = new TestWorld();
        // The value is set on the state object alone, with no explicit save, and must still be
        // there after the reload.
        test.World.BehaviourScenarioStates.GetOrCreateState("intro").Int["step"] = 3;
        test.Reload();
        Assert.Equal(3, test.World.BehaviourScenarioStates.GetOrCreateState("intro").Int["step"]);
    }

    private static void ExpectProblems(string design, params string[] messages)
    {
        // Messages are matched by fragment and in any order, and further problems are allowed. A
        // fragment therefore isn't tied to the record that caused it.
        var problems = TestContent.Check(design);
        Assert.All(messages, message => Assert.Contains(problems, problem => problem.Message.Contains(message)));
    }
}
