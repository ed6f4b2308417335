using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows the action at the front of a character's queue. A view registers under the type of its action.</summary>
[TypeFamily(typeof(GameCharacterController))]
public interface IActionView
{
    /// <summary>It has nothing more to show.</summary>
    bool IsCompleted { get; }

    bool IsPlaying { get; }

    /// <summary>A change of weapon isn't shown while it is current.</summary>
    bool IsUnbreakable { get; }

    void Init(CharacterAction action);

    void Start();

    void Update();

    void Dispose();
}
