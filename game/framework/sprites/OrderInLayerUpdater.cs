namespace Brindlecourt;

/// <summary>Gives each drawing layer of an enumeration a band of sorting orders of its own.</summary>
public static class OrderInLayerUpdater
{
    /// <summary>How many orders a band has.</summary>
    public const int LAYER_SPAN = 200;

    private const int LAYER_SPAN_MARGIN = 100;

    public static int GetOrder(int enumIndex, int addtionalOrder = 0) =>
        addtionalOrder + (enumIndex * (LAYER_SPAN + (2 * LAYER_SPAN_MARGIN)));

    public static void Update(Visual targetRenderer, int enumIndex, int additionalOrder = 0) =>
        targetRenderer.SortingOrder = GetOrder(enumIndex, additionalOrder);
}
