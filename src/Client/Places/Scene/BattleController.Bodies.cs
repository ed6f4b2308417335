/*
 * Holds the map from character models to their views, which the class fills and empties elsewhere,
 * and the helpers that those views share. Those written with a backing field are built on first
 * read, so Manager or Player must be ready by then if the constructor takes something from it.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>What the bodies of the scene's characters share.</content>
public sealed partial class BattleController
{
    private readonly Dictionary<CharacterModel, GameCharacterController> _characters = [];

    public CharacterGenerator CharacterGenerator => field ??= new(Manager.AssetManager);

    public BattlePartialCharactersController PartialCharactersController { get; } = new();

    [Authored] public FootEffectsManager FootEffectsManager { get; private set; }

    public MobStealthVoiceSpeechController MobStealthVoiceSpeechController => field ??= new(this);

    public Undertaker Undertaker => field ??= new(this);

    public VulnerabilitySpreadController VulnerabilitySpreadController => field ??= new(this);

    public GainPlayerAttackSpeedPerkController GainPlayerAttackSpeedPerkController => field ??= new(Player.Character);

    /// <summary>
    /// This also finds a pet that is put away; TryGetActiveCharacterController leaves those out.
    /// </summary>
    public bool TryGetCharacterController(CharacterModel character, [NotNullWhen(true)] out GameCharacterController? controller) =>
        _characters.TryGetValue(character, out controller);
}
