using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Client.Pets;

/// <summary>A list of pets that a window fills, and that tells when it changes.</summary>
public sealed class ObservablePetModels
{
    public event Action<List<PetModel>>? OnChanged;

    public List<PetModel> PetModels { get; private set; } = [];

    /// <summary>Empty while they stand as they were given.</summary>
    public string SortType { get; private set; } = "";

    /// <summary>Takes a copy; the same pets in the same order raise no event.</summary>
    public void SetPetModels(IEnumerable<PetModel> petModels)
    {
        List<PetModel> next = [.. petModels];
        if (next.SequenceEqual(PetModels))
            return;

        (PetModels, SortType) = (next, "");
        CallChanged();
    }

    public void Sort(string sortType)
    {
        if (sortType == SortType)
            return;

        SortType = sortType;
        UpdateSort();
        DevelopmentBuild.Info("Sorted by " + sortType);
    }

    public void UpdateSort()
    {
        PetModels.Sort(SortType, ascending: false);
        CallChanged();
    }

    public void Replace(PetModel from, PetModel? to)
    {
        if (PetModels.TryExchange(from, to))
            CallChanged();
    }

    public void CallChanged() => OnChanged?.Invoke(PetModels);
}
