using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Pets;

/// <summary>The player's history with one kind of pet.</summary>
public sealed class CodexRecordPetStatisticsModel(CodexRecordPetStatisticsData data)
{
    public int TotalKilled => data.TotalKilled;
    public int TotalShinyKilled => data.TotalShinyKilled;

    /// <summary>Seconds, as is <see cref="PocketTime"/>.</summary>
    public double WorkTime => data.WorkTime;

    public double PocketTime => data.PocketTime;
    public int MaxRank => data.MaxRank;
    public bool ShinyCaught => data.ShinyCaught;

    /// <summary>Where one was summoned.</summary>
    public IReadOnlyList<string> VisitedLocations => data.VisitedLocations;

    /// <summary>A creature of this kind was killed.</summary>
    public void RegisterKilled(int shiny)
    {
        data.TotalKilled++;
        data.TotalShinyKilled += Math.Max(0, shiny);
    }

    /// <summary>A pet of this kind was out when the character was killed.</summary>
    public void RegisterKill(CharacterModel characterModel)
    {
        if (characterModel.AvatarDescription.PetSkin is { } skin)
            data.Kills[skin.Id] = data.Kills.GetValueOrDefault(skin.Id) + 1;
    }

    public void RegisterWorkTime(double dt) => data.WorkTime += dt;

    public void RegisterPocketTime(double dt) => data.PocketTime += dt;

    public void RegisterRankUp(int rank) => data.MaxRank = Math.Max(MaxRank, rank);

    public void RegisterShinyCaught() => data.ShinyCaught = true;

    public void RegisterPetSummon(GlobalMapLocationDescription location)
    {
        if (!data.VisitedLocations.Contains(location.Id))
            data.VisitedLocations.Add(location.Id);
    }
}
