namespace Brindlecourt.Sound;

internal static class Player
{
    /// <summary>Plays all layers of the instrument for one note.</summary>
    public static void Play(this Instrument instrument, Strike strike, Recording target)
    {
        for (var i = 0; i < instrument.Layers.Count; i++)
        {
            var layer = instrument.Layers[i];
            var own = strike with { Dice = strike.Dice.For(i) };
            if (layer.IsNoise)
            {
                Noise.Play(layer, own, target);
            }
            else
            {
                Tone.Play(layer, own, target);
            }
        }
    }
}
