using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>How the tasks of one running tree reach their owner, the scene and the game.</summary>
public sealed class BrkTaskContext : IBehaviorRuntimeContext
{
    public BrkTaskContext(Behavior behavior, GameManager manager)
    {
        GameManager = manager;
        BehaviourId = (behavior as BehaviorTree)?.BehaviourId;
        BehaviorTreeId = behavior.Source.ReferenceId;
        CharacterController = behavior.Get<GameCharacterController>();
        LootObjectController = behavior.Get<LocationChestController>();
        BehaviourObjectController = behavior.Get<BehaviourObjectController>();
    }

    public GameManager GameManager { get; }

    public string? BehaviourId { get; }

    public string BehaviorTreeId { get; }

    /// <summary>The character that the tree runs on, if it is one.</summary>
    public GameCharacterController? CharacterController { get; private set; }

    /// <summary>The chest that the tree runs on, if it is one.</summary>
    public LocationChestController? LootObjectController { get; private set; }

    /// <summary>The decor that the tree runs on, if it is that.</summary>
    public BehaviourObjectController? BehaviourObjectController { get; private set; }

    public CharacterModel? Self => CharacterController?.Model;

    public BattleController BattleController =>
        GameManager.BattleController ?? throw new InvalidOperationException("No location is loaded.");

    public GlobalMapController GlobalMapController =>
        GameManager.SceneController as GlobalMapController ?? throw new InvalidOperationException("The world map isn't open.");

    public NewLocationController LocationController => BattleController.LocationController;

    public LocationModel Location => BattleController.Location;

    public World World => GameManager.World ?? throw new InvalidOperationException("The game has ended.");

    public References References => World.References;

    public Player Player => World.Player;

    public PetsModel Pets => Player.Pets.Pets;

    public PathfindingManager Paths => GameManager.PathfindingManager;

    public bool IsInvaded => BattleController.IsHome && Player.Invasion.IsUnderAttack;

    public BattleTutorialUiController TutorialUi => BattleController.BattleUiController.Container.TutorialUi;

    /// <summary>That of the world map while it is open.</summary>
    public TutorialUiController SceneTutorialUi => GameManager.SceneController is GlobalMapController map
        ? map.GlobalMapUiController.Container.GlobalMapTutorialUiController
        : TutorialUi;

    public BuilderUiController BuilderUi => BattleController.BattleUiController.Container.BuilderUi;

    public UniformRandom Random => GameManager.Stage.Random;

    public GameCharacterController? ControllerOf(CharacterModel? character) =>
        character is not null && BattleController.TryGetCharacterController(character, out var controller) ? controller : null;

    /// <summary>It is in the scene, and not parked there.</summary>
    public bool IsInBattle([NotNullWhen(true)] CharacterModel? character) =>
        character is not null && BattleController.CheckCharacterIsActiveInBattle(character);

    /// <summary>What the tree runs on goes only after the tick, so that the tree isn't taken apart while it runs.</summary>
    public void RemoveFromLocation(LocationObjectModel item)
    {
        if (item == Self || item == LootObjectController?.LootModel)
            BattleController.AddLocationObjectToRemoveList(item);
        else
            Location.RemoveLocationObject(item);
    }

    public void Free() => (CharacterController, LootObjectController, BehaviourObjectController) = (null, null, null);
}
