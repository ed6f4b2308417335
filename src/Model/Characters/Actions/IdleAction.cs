using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>What a character does when it has nothing to do. It never completes.</summary>
public sealed class IdleAction(CharacterModel character, World world) : CharacterAction("idle", character, world);
