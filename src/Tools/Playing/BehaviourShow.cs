/*
 * Compiles an example's trees, registers them in the running game's references and creates a
 * character that runs them. Play does this in order: clear the last body, register the behaviour,
 * create the new body. The tree itself is looked up later, through the battle's view of that body,
 * and Status and Describe read from it. All of it needs a running battle once a body exists, and
 * Clear puts the state back to nothing shown.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Checks;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Playing;

/// <summary>Puts a body before the player on which the game runs an example, one at a time.</summary>
public sealed class BehaviourShow(GameManager game)
{
    /// <summary>
    /// Null while nothing is played, and also after Play has failed on a mistake in the tree.
    /// </summary>
    private CharacterModel? _body;
    /// <summary>
    /// Filled by Tree at the first successful lookup and kept, so the final status can still be
    /// read when the body has left the battle. Clear must reset it, or the next example would show
    /// the old tree.
    /// </summary>
    private BehaviorTree? _tree;

    /// <summary>
    /// Set before the trees are compiled, so it names the example even when Play throws.
    /// </summary>
    public BehaviourExample? Shown { get; private set; }

    /// <summary>Inactive until the game has loaded the tree.</summary>
    public BehaviorStatus Status => Tree?.ExecutionStatus ?? BehaviorStatus.Inactive;

    /// <summary>It is kept when it has taken its own body away.</summary>
    private BehaviorTree? Tree => _tree ??= _body is not null && game.BattleController!.Characters.TryGetValue(_body, out var view)
        ? view.BehaviorTrees?.TreeObjects[0].InternalBehaviorTree
        : null;

    /// <exception cref="InvalidDataException">There are mistakes in the tree.</exception>
    public void Play(BehaviourExample example)
    {
        Clear();
        Shown = example;
        // Throws before any character is created, so a broken example leaves no body behind.
        var behaviour = Register(example, game.RunningWorld.References);
        var battle = game.BattleController!;
        // To the left of the player, beside the panel.
        var (player, right) = (battle.Player.Character.Position, battle.CameraSystemController.Transform.Right);
        // Four units against the camera's right, flattened so that its tilt doesn't shorten the
        // way: from a player at (10, 0, 5) with right (0, 0, 1) it is (10, 0, 1). The snap then
        // moves the place onto walkable ground.
        var place = game.PathfindingManager.SnapOnNavMesh(player - 4 * Vector3.Normalize(right with { Y = 0 }));
        _body = battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = game.RunningWorld,
            Location = battle.Location,
            AvatarDescription = game.RunningWorld.References.Avatars[example.Body],
            CustomBehaviour = behaviour,
            Position = place,
            Rotation = place.LookAtHelper(player).Y,
        });
    }

    public void Clear()
    {
        // An example may have removed its own body, so only one that the battle still knows is
        // taken away.
        if (_body is not null && game.BattleController!.Characters.ContainsKey(_body))
            game.BattleController.Location.RemoveLocationObject(_body);
        (_body, _tree, Shown) = (null, null, null);
    }

    /// <summary>The variables of the running tree, in words.</summary>
    public IEnumerable<(string Name, string Value)> Describe() =>
        Tree?.Source.Variables.Select(static variable => (variable.Name ?? "", Describe(variable.GetValue()))) ?? [];

    /// <summary>
    /// The order of the cases matters: wrappers are unpacked before the general cases, and strings
    /// are kept from being listed letter by letter. Lists describe each element by this same
    /// method, so a list of characters becomes their avatar ids.
    /// </summary>
    private static string Describe(object? value) => value switch
    {
        BrkVariableWrapper<CharacterModel> held => held.UnwrapWeak?.AvatarId ?? "nobody",
        BrkVariableWrapper<Model.Home.BuildingModel> held => held.UnwrapWeak?.Description.Id ?? "nothing",
        BrkVariableWrapper<Model.Places.LootObjectModel> held => held.UnwrapWeak?.Description.Id ?? "nothing",
        BrkVariableWrapper<Model.Places.ResourceObjectModel> held => held.UnwrapWeak?.Description.Id ?? "nothing",
        BrkVariableWrapper<SessionState> held => held.UnwrapWeak?.Id ?? "nothing",
        BrkVariableWrapper<IUseTargetController> held => held.UnwrapWeak?.UseTargetId ?? "nothing",
        System.Collections.IEnumerable list and not string => string.Join(", ", list.Cast<object?>().Select(Describe)),
        Vector3 point => $"{point.X:0.0} {point.Y:0.0} {point.Z:0.0}",
        float or double => $"{value:0.##}",
        _ => value?.ToString() ?? "",
    };

    private static BehaviourDescription Register(BehaviourExample example, References references)
    {
        // The files are read anew for each Play, so an edited tree takes effect without a restart.
        // One problem list serves all the trees, so that the exception reports every mistake at
        // once.
        var (parts, trees, problems) = (BehaviourExample.ReadParts(), new RawNode(), new ProblemList());
        foreach (var (name, file) in example.ReadTrees())
        {
            var tree = TreeCompiler.Compile(file, parts, problems);
            // An entry of the same name is replaced, so an example can be played again.
            references.BehaviorDesignerLibrary.Trees[name] = new BehaviorDesignerTreeDescription(name, tree);
            // The behaviour names its trees by key; the nodes stay empty. ReadTrees yields the
            // shortest name first, the example's own tree, and Tree looks at the first tree
            // object.
            trees[name] = new RawNode();
        }
        if (problems.All.Count > 0)
            throw new InvalidDataException(string.Join('\n', problems.All));
        // Built only after the loop, when the library holds every tree that it names.
        var behaviour = new BehaviorDesignerBehaviourDescription(example.Name, new RawNode { ["trees"] = trees }, references);
        return references.Behaviours[example.Name] = behaviour;
    }
}
