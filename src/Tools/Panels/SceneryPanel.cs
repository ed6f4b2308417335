/*
 * Puts test decor, a pen or a trail near the player and starts a few scene effects. Draw offers
 * them while a battle is playing, and each choice works on the current location. What the game's
 * data lacks is first registered in the world's references, under an address that also serves as
 * its prefab, and then created by that address. Put keeps one decor object at a time in Shown; for
 * the rope it also starts Hang, which makes a traveller and ties it to the rope over several
 * steps.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Puts decor before the player of which the game's places have none, one at a time, and lets the light change.</summary>
public sealed class SceneryPanel(GameManager game) : IDebugPanel
{
    /// <summary>
    /// Must equal the address that Draw builds from the kind "rope", since Put compares the two to
    /// prepare the rope's behaviour.
    /// </summary>
    private const string Rope = "scenery/rope";
    /// <summary>
    /// Serves at once as key of the view, as prefab and as name of the trail, so wiping and laying
    /// must both use it.
    /// </summary>
    private const string Trail = "decor/trailmark(laid=GeneratedPath, side=0.8)";

    /// <summary>The pets' pen. With a feeder at home it warns of none or more than five pets, which the game's own homes always have.</summary>
    private const string Pen = """
        {
          "type": "workbench", "version": "1.0.0", "workbench": "mur_building_workshop_universalworkbench_1",
          "root": { "id": "line_pen", "size_x": 2, "size_z": 2, "max_amount": 1 },
          "view": {
            "name": "builder_title", "sprite": "icon/paw", "furniture_sounds": "wood",
            "prefab": "buildings/building(controller=EnclosureBuildingController, look=house_earth)"
          }
        }
        """;

    /// <summary>Templates of the tools.</summary>
    private static readonly string[] Kinds = ["fold", "hopper", "lockup", "pageant", "pond", "rope", "swell", "thumper", "updraught"];

    /// <summary>
    /// The traveller made for the rope, kept so that the next Put can remove it from the location.
    /// Null when none hangs.
    /// </summary>
    private CharacterModel? _hanging;

    public string Name => "scenery";

    public LocationDecorController? Shown { get; private set; }

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true } battle)
            return;
        foreach (var kind in Kinds)
        {
            if (gui.Line(kind))
                Put(battle, $"scenery/{kind}");
        }

        // IsHome is asked first, so away from home the line is not even drawn.
        if (battle.IsHome && gui.Line("pen"))
            BuildPen(battle);
        if (gui.Line("trail beside the way"))
            LayTrail(battle);
        if (gui.Line("nothing but the trail's prints"))
            battle.TrailmarksController.HideTrailMarkEffects();
        if (gui.Line("film of the first murvel"))
            ShowFilm(battle);
        // 24 hours over 60 seconds gives 0.4.
        if (gui.Line("a day in a minute"))
            game.DayNightTimeManager.SetEditMode(24f / 60);
    }

    /// <summary>Where there is room before the player.</summary>
    private static void BuildPen(BattleController battle)
    {
        var (references, location) = (battle.World.References, battle.Location);
        var description = new WorkbenchBuildingDescription("pen", JSONUtil.ReadJsonText(Pen), references);
        // Registered before the check and the building; a second click replaces the entry of the
        // same id.
        references.Buildings[description.Id] = description;
        var player = battle.Player.Character;
        // Five units along the player's facing, turned into a cell of the building grid. If the
        // check of that cell is not Ok, nothing is built and nothing is reported.
        var cell = location.Description.GetBuilderGridPosition(player.Position + Vector3.Transform(5 * Vector3.UnitZ, Euler.ToRotation(player.Rotation)));
        if (location.Builder.CheckBuildBuilding(cell, 0, description, checkRecipe: false) == CheckBuilding.Ok)
            location.BuilderWriter.SetBuilding(cell, 0, description);
    }

    private void LayTrail(BattleController battle)
    {
        game.RunningWorld.References.LocationDecorObjectViews[Trail] = new(Trail, JSONUtil.ReadJsonText($$"""{ "prefab": "{{Trail}}" }"""));
        var start = battle.Player.Character.Position;
        // The trail begins at the player and ends 12 units ahead in the facing direction. Earlier
        // marks of the same name are wiped first, so repeated clicks do not pile them up.
        var way = Vector3.Transform(12 * Vector3.UnitZ, Euler.ToRotation(battle.Player.Character.Rotation));
        battle.TrailmarksController.WipeTrailmarks(Trail);
        battle.TrailmarksController.SpawnTrailmark(new TrailmarkModel(Trail, start, start + way, Trail, instantBlink: true));
    }

    private void ShowFilm(BattleController battle)
    {
        var world = game.RunningWorld;
        world.Tutorial.SetInitialSelectedPetPreset(world.References.Customization.SelectedPetPreset?.Id ?? "");
        // Marked as unwatched before the film is asked for, so that an earlier viewing does not
        // count.
        world.Tutorial.InitialSelectedPetVideoWatched = false;
        battle.TryWatchInitialPetVideo(out _);
    }

    private void Put(BattleController battle, string address)
    {
        if (Shown.Alive())
            battle.LocationController.RemoveLocationDecorObject(Shown);
        if (_hanging is not null)
            battle.Location.RemoveLocationObject(_hanging);
        // Also a signal to a Hang that is still waiting: it finds null and stops.
        _hanging = null;
        var references = game.RunningWorld.References;
        // With two dollar signs only doubled braces are filled in, so the single ones remain JSON:
        // the pond gives { "prefab": "scenery/pond" }.
        references.LocationDecorObjectViews[address] = new(address, JSONUtil.ReadJsonText($$"""{ "prefab": "{{address}}" }"""));
        var player = battle.Player.Character;
        var place = player.Position + Vector3.Transform(4 * Vector3.UnitZ, Euler.ToRotation(player.Rotation));
        // The rope needs an entry among the behaviour objects as well, and it must be there before
        // the object is created below.
        if (address == Rope)
            references.BehaviourObjects[address] = new(address, JSONUtil.ReadJsonText("""{ "behaviour_id": "null" }"""), references);
        Shown = battle.LocationController.CreateLocationDecorObject(address, place, Quaternion.Identity);
        if (Shown is RigRopeController rope)
            rope.Run(Hang(battle, rope));
    }

    /// <summary>A traveller is caught in the rope.</summary>
    private IEnumerator Hang(BattleController battle, RigRopeController rope)
    {
        _hanging = battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = game.RunningWorld,
            Location = battle.Location,
            AvatarDescription = game.RunningWorld.References.Avatars["mur_avatar_traveller"],
            Position = rope.Transform.Position,
        });
        // The model exists at once, but its body is looked up two steps later. If the traveller
        // was removed meanwhile or has no body in battle.Characters, the rope stays empty.
        yield return null;
        yield return null;
        if (_hanging is null || !battle.Characters.TryGetValue(_hanging, out var body))
            yield break;
        body.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
        // The body is lifted 1.5 units above the rope's position, so a rope at height 2 has it at
        // 3.5, and it is disabled there before being attached.
        body.Model.SetPosition(rope.Transform.Position + 1.5f * Vector3.UnitY);
        body.DisableBody(isCinematic: true, blockImpulse: true);
        rope.Attach(body);
    }
}
