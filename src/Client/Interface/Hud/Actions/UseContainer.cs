using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The pictures of the use button. Objects store one to choose theirs.</summary>
public enum UseSprites
{
    DefaultSprite,
    WorkbenchSprite,
    DropSprite,
    TraderSprite,
    C4Sprite,
    DefendSprite,
    LootSprite,
    ConversationSprite,
    TrainClimUp,
    TrainClimbDown,
    TrainJumpOver,
    TrainClimUpFlip,
    TrainClimbDownFlip,
    TrainJumpOverFlip,
}

/// <summary>The look of the use button.</summary>
public sealed class UseContainer : Component
{
    /// <summary>In the order of <see cref="UseSprites"/>.</summary>
    [Authored] private Sprite[] _sprites;

    [Authored] public Rect RootTransform { get; private set; }

    [Authored] public Image IconSprite { get; private set; }

    /// <summary>Shown while an invasion keeps the player from using things.</summary>
    [Authored] public SceneObject LockedState { get; private set; }

    /// <summary>"Show" and "Hide" tell whether there is something to use.</summary>
    [Authored] public UiAnimator Animator { get; private set; }

    public Sprite GetSprite(UseSprites value) => _sprites[(uint)value < _sprites.Length ? (int)value : 0];
}
