/*
 * Holds the pet, codex, mastery, challenge and chat models. The constructor forwards pet and
 * worker changes to EventDispatcher, and ApplyExpGain can share experience with Pets.Pets.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public PetsSystem Pets { get; }

    public CodexBookModel Codex { get; }

    public MasteryTokensModel MasteryTokens { get; }

    public MasteryAbilitiesModel MasteryAbilities { get; }

    public CanyonChallengeModel CanyonChallengeModel { get; }

    public SpiritCaveModel SpiritCaveModel { get; }

    public AIChatModel AIChat { get; }
}
