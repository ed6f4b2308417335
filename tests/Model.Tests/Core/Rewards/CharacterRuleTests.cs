/*
 * Checks rules and rewards that act on the characters of a location, with care for the difference
 * between living and dead. The constructor spawns two tripods and a drone and kills one tripod,
 * which stays in the location; the tests then damage, count, clear or level them.
 */
using Murvel.Model.Characters;

namespace Murvel.Model.Tests.Core;

public class CharacterRuleTests
{
    private const string Tripod = "mur_avatar_machine_tripod";
    private const string Drone = "mur_avatar_machine_drone";

    private readonly TestWorld _test = new();
    private readonly CharacterModel _alive;
    private readonly CharacterModel _dead;
    private readonly CharacterModel _other;

    public CharacterRuleTests()
    {
        (_alive, _dead, _other) = (_test.Spawn(Tripod), _test.Spawn(Tripod), _test.Spawn(Drone));
        // Far more damage than the tripod has health, so it is dead before a test begins.
        _test.Award(RuleText.Expand("""{ "type": "self_hit", "amount": #1000000 }"""), _dead);
    }

    [Fact]
    public void OnlyTheLivingAreCountedAndDamaged()
    {
        var (health, hitsOfTheDead) = (_alive.Stats.Health.Amount, 0);
        // Subscribed after the killing hit, so only hits on the dead body count.
        _dead.OnHit += _ => hitsOfTheDead++;
        _test.Award(
            RuleText.Expand("""{ "type": "location_all_characters", "reward": { "type": "damage", "amount": #3.9 } }"""), _test.Location);
        // Damage of 3.9 is cut to 3, not rounded to 4.
        Assert.Equal((health - 3, 0), (_alive.Stats.Health.Amount, hitsOfTheDead));

        // The place has machines of its own.
        double living = CountTripods();
        _test.Award(RuleText.Expand("""{ "type": "self_hit", "amount": #1000000 }"""), _alive);
        Assert.Equal(living - 1, CountTripods());

        double CountTripods() => _test.Generate($$"""{ "type": "location_alive_avatar_count", "avatar": "{{Tripod}}" }""", _test.Location);
    }

    /// <summary>
    /// The drone is not listed and stays in all three cases. A tripod goes only if it passes the
    /// filter, and neither passes the "defender" requirement.
    /// </summary>
    [Theory]
    [InlineData("", false, false)]
    [InlineData(""", "only_alive": true""", false, true)]
    [InlineData(""", "requirement": { "type": "defender" }""", true, true)]
    public void ClearingRemovesTheListedAvatarsThatPassTheFilter(string filter, bool aliveStays, bool deadStays)
    {
        // The filter brings its own leading comma, so an empty one still leaves valid JSON.
        _test.Award($$"""{ "type": "location_clear_avatars", "avatars": ["{{Tripod}}"] {{filter}} }""", _test.Location);
        var left = _test.Location.Characters.GetValues();
        Assert.Equal((aliveStays, deadStays, true), (left.Contains(_alive), left.Contains(_dead), left.Contains(_other)));
        // Unlike the living count, this rule also finds the dead: in the second case only the dead
        // tripod is left and it holds.
        Assert.Equal(deadStays, _test.Holds($$"""{ "type": "character_avatar_contain", "avatar": "{{Tripod}}" }""", _test.Location));
    }

    [Fact]
    public void ACreatureCanBeGivenALevel()
    {
        _test.Award(RuleText.Expand("""{ "type": "set_mob_level", "mob_level": #12 }"""), _alive);
        Assert.Equal(12, _alive.Level);
    }
}
