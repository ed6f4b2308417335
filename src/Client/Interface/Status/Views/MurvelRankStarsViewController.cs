/*
 * Turns a rank into a row of stars, reusing the star views through a list. The overloads work out
 * a number from a character, preset or species and hand it to the first SetRank.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows a rank as stars of five points each.</summary>
public sealed class MurvelRankStarsViewController(GameManager manager, SceneObject starsRoot, MurvelRankStarView starTemplate)
{
    public const int SegmentsPerStar = 5;

    private readonly InstantiableUiList<MurvelRankStarView> _stars = new(starTemplate, starsRoot, manager);

    /// <param name="rank">0 shows no star.</param>
    /// <param name="enableGlow">The last star glows.</param>
    public void SetRank(int rank, bool enableGlow = false)
    {
        // Rounds up: rank 7 gives 11 / 5 = 2 stars, rank 5 gives 1 and rank 0 none.
        var count = (rank + SegmentsPerStar - 1) / SegmentsPerStar;
        _stars.PreparePrefabsCountIfNeeded(count);
        for (var i = 0; i < count; i++)
        {
            // For rank 7 the first star gets Min(7, 5) = 5 points and the second Min(2, 5) = 2.
            _stars[i].ShowSegments(Math.Min(rank - SegmentsPerStar * i, SegmentsPerStar));
            _stars[i].SetGlowActive(enableGlow && i == count - 1);
        }

        starsRoot.Get<LinearLayout>()?.Spacing = count switch { < 4 => 2, 4 => -6, _ => -9 };
    }

    /// <summary>
    /// A null character and one whose avatar has no ranks both count as 0.
    /// </summary>
    public void SetRank(CharacterModel? character) => SetRank(character?.AvatarDescription.Ranks is null ? 0 : character.Rank);

    public void SetRank(PetPresetDescription preset) => SetRank(preset.PetSkin.AvatarDescription.Ranks is null ? 0 : preset.Rank);

    public void SetRank(PetCodexRecordDescription codexPet) => SetRank(GetRankCapacity(codexPet));

    /// <summary>
    /// Shows one point more than the capacity.
    /// </summary>
    public void SetFromRankUp(PetCodexRecordDescription codexPet) => SetRank(GetRankCapacity(codexPet) + 1, enableGlow: true);

    private int GetRankCapacity(PetCodexRecordDescription codexPet) =>
        manager.RunningPlayer.Codex.Pets.GetPetModel(codexPet.PetSkin).RankCapacity;
}
