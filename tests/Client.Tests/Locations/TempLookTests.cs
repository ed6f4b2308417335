/*
 * Takes a look at the game world rather than checking rules: one test walks from home to the clan
 * exit and, when the walk fails, gathers what the session knows about the character into the
 * failure text. The other tours a list of routes and takes a day and a night picture at each,
 * asserting nothing, so it fails only if a step throws.
 */
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Locations;

public sealed class TempLookTests
{
    [Fact]
    public void Stuck()
    {
        using var play = PlaySession.AtHome(world => world.SetStoryLevel(80)).Travel("field_to_home");
        play.Character.Immortal.SetImmortalBehavior(true);
        var goal = play.Exit("home_to_clan").Transform.Position;
        try { play.WalkTo(goal, 2, 50); }
        catch (PlayException)
        {
            var at = play.Character.Position;
            var text = $"{at} top={play.TopWindow} act={play.Character.Actions.Peek()} dir={play.Character.Movement.Direction} near={string.Join(";", play.Battle.Location.ResourceObjects.ToList().Where(r => r.Position.IsInRangeXZ(at, 4)).Select(r => r.Description.Id + r.Position))}";
            // Samples position and the next four path points three times with a frame between, so
            // the text tells a standing character from one whose path keeps changing.
            for (var i = 0; i < 3; i++) { text += "\n" + play.Character.Position + " -> " + string.Join(" ", play.Game.PathfindingManager.CalculatePathNoAllocExpensive(play.Character.Position, goal).Take(4)); play.Frames(); }
            play.Picture("stuck");
            Assert.Fail(text);
        }
    }

    [Fact]
    public void Look()
    {
        using var play = PlaySession.InMidGame();
        (string, float, float)[] places =
        [
            ("home_to_field", 40, 36), ("field_to_forest", 999, 0), ("forest_to_lake", -44, 20), ("forest_to_foothill", 42, 48), ("foothill_to_plateau", 999, 0),
            ("foothill_to_cave", 999, 0), ("foothill_to_canyon", -34, 8), ("canyon_to_coastline", 36, -36), ("coastline_to_isle", -7, -10), ("isle_to_island", -47, -28),
            ("field_to_arena", 6, 0), ("plateau_to_spirit_hub", 0, -4), ("home_to_clan", 46, 0),
        ];
        foreach (var (route, x, z) in places)
        {
            play.Travel(route).Character.Immortal.SetImmortalBehavior(true);
            WindowVisit.CloseAll(play);
            // An x of 999 marks a place without fixed coordinates: the character moves from its
            // arrival point towards the origin, by 0.22 of the way or 0.03 for the cave. Arriving
            // at x 50 would give 39 or 48.5.
            play.PutAt(x == 999 ? Vector3.Lerp(play.Character.Position, default, route.EndsWith("cave") ? 0.03f : 0.22f) : new Vector3(x, 0, z));
            if (route == "foothill_to_canyon") play.Battle.WeatherController.OverrideSceneWeather("sky/frost_gale", 0);
            play.Player.DayNightTime.SetCustomTime(12);
            play.Pass(3).Picture("day_" + route).Player.DayNightTime.SetCustomTime(0);
            play.Pass(1.5).Picture("night_" + route);
        }
    }
}
