using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Brindlecourt.Sound;

/// <summary>One note as a sum of sines. Each sine is a vector that turns a little with every sample; eight turn at a time.</summary>
internal sealed class Tone
{
    private const int Block = Envelope.Block;
    private const int Lanes = 8;
    private const double Highest = 14000;
    private const double SoftAbove = 6500;

    /// <summary>The partials of held notes wander eight times a second.</summary>
    private const int WanderBlocks = Recording.Rate / 8 / Block;

    private readonly Layer _layer;
    private readonly Strike _strike;
    private readonly int _count;
    private readonly Envelope[] _envelopes;
    private readonly float[] _gains;
    private readonly float[] _turns;
    private readonly float[] _wander;
    private readonly float[] _wanderSteps;
    private readonly float[] _levels;
    private readonly float[] _nextLevels;
    private readonly Vector256<float>[] _x;
    private readonly Vector256<float>[] _y;
    private readonly Vector256<float>[] _cos;
    private readonly Vector256<float>[] _sin;
    private readonly float _vibratoStart;
    private Dice _dice;

    private Tone(Layer layer, Strike strike, double hertz, double gain)
    {
        _layer = layer;
        _strike = strike;
        _dice = strike.Dice;
        var partials = layer.Partials.Where(partial => hertz * partial.Ratio < Highest).ToList();
        _count = partials.Count;
        var groups = (_count + Lanes - 1) / Lanes;
        _envelopes = new Envelope[_count];
        _gains = new float[_count];
        _wander = new float[_count];
        _wanderSteps = new float[_count];
        _turns = new float[groups * Lanes];
        _levels = new float[groups * Lanes];
        _nextLevels = new float[groups * Lanes];
        _x = new Vector256<float>[groups];
        _y = new Vector256<float>[groups];
        _cos = new Vector256<float>[groups];
        _sin = new Vector256<float>[groups];
        _vibratoStart = _dice.Next();
        for (var i = 0; i < _count; i++)
        {
            Begin(i, partials[i], hertz, gain);
        }
    }

    public static void Play(Layer layer, Strike strike, Recording target)
    {
        var (copies, cents) = layer.Copies;
        for (var copy = 0; copy < copies; copy++)
        {
            // Neighbours in pitch sit on opposite sides, so that neither side sounds out of tune.
            var place = copy % 2 == 0 ? copy / 2 : copies - 1 - (copy / 2);
            var (detune, side) = copies == 1 ? (0, 0) : (((2.0 * copy / (copies - 1)) - 1) * cents, (2.0 * place / (copies - 1)) - 1);
            var tone = new Tone(
                layer,
                strike with { Pan = strike.Pan + layer.Pan + (side * 55), Dice = strike.Dice.For(copy) },
                Pitch.Frequency(strike.Pitch + layer.Shift + (detune / 100)),
                Decibel.ToFactor(layer.Gain + strike.Gain + strike.Accent) / Math.Sqrt(copies));
            tone.AddTo(target);
        }
    }

    private void Begin(int i, Partial partial, double hertz, double gain)
    {
        var (ratio, frequency) = (partial.Ratio, hertz * partial.Ratio);
        var octaves = Math.Log2(ratio);
        var colour = partial.Gain + _dice.Next()
            + (_strike.Accent / 3 * octaves)
            - (20 * Math.Max(0, Math.Log2(frequency / SoftAbove)))
            + _layer.Body.Sum(body => body.Gain * Math.Exp(-Math.Pow(Math.Log2(frequency / body.Hertz) / 0.45, 2)));
        var decay = _layer.Decay * partial.Fade
            * Math.Pow(Pitch.Frequency(Pitch.C4) / hertz, _layer.Track) / Math.Pow(Math.Max(ratio, 1), _layer.Damp);
        _envelopes[i] = new Envelope(_layer, _layer.Attack * (1 + (_layer.Bloom * Math.Max(octaves, 0) / 2)), decay, _strike.Length);
        _gains[i] = (float)(gain * Decibel.ToFactor(colour));
        _turns[i] = (float)(Math.Tau * frequency / Recording.Rate);

        var (group, lane) = (i / Lanes, i % Lanes);
        var phase = _dice.Next() * MathF.PI;
        _x[group] = _x[group].WithElement(lane, MathF.Cos(phase));
        _y[group] = _y[group].WithElement(lane, MathF.Sin(phase));
    }

    private void AddTo(Recording target)
    {
        Span<Vector256<float>> sums = stackalloc Vector256<float>[Block];
        var (left, right) = Panorama.Gains(_strike.Pan);
        for (int block = 0, start = _strike.Start; start < target.Length && SetLevels(block); block++, start += Block)
        {
            Tune(block);
            sums.Clear();
            for (var group = 0; group < _x.Length; group++)
            {
                Turn(group, sums);
            }

            var count = Math.Min(Block, target.Length - start);
            for (var i = 0; i < count; i++)
            {
                var sample = Vector256.Sum(sums[i]);
                target.Left[start + i] += sample * left;
                target.Right[start + i] += sample * right;
            }
        }
    }

    /// <summary>Finds the levels at the end of the block. Answers whether anything still sounds.</summary>
    private bool SetLevels(int block)
    {
        var isSounding = false;
        for (var i = 0; i < _count; i++)
        {
            if (_layer.IsHeld && block % WanderBlocks == 0)
            {
                _wanderSteps[i] = ((_dice.Next() * 0.12f) - _wander[i]) / WanderBlocks;
            }

            _wander[i] += _wanderSteps[i];
            _nextLevels[i] = _envelopes[i].Next() * _gains[i] * (1 + _wander[i]);
            isSounding |= !_envelopes[i].IsOver;
        }

        return isSounding;
    }

    private void Tune(int block)
    {
        var seconds = block * (float)Block / Recording.Rate;
        var bends = _layer.Bend.From != _layer.Bend.To && seconds <= _layer.Glide + 0.001;
        var (hertz, cents, delay) = _layer.Vibrato;
        if (block > 0 && !bends && hertz == 0)
        {
            return;
        }

        var left = _layer.Glide > 0 ? Math.Max(0, 1 - (seconds / _layer.Glide)) : 0;
        var semitones = _layer.Bend.To + ((_layer.Bend.From - _layer.Bend.To) * left * left);
        if (hertz > 0)
        {
            var strength = seconds < delay ? seconds / delay : 1;
            semitones += cents / 100 * strength * Math.Sin(Math.Tau * ((hertz * seconds) + _vibratoStart));
        }

        var factor = Vector256.Create((float)Math.Pow(2, semitones / 12));
        var turns = MemoryMarshal.Cast<float, Vector256<float>>(_turns);
        for (var group = 0; group < turns.Length; group++)
        {
            (_sin[group], _cos[group]) = Vector256.SinCos(turns[group] * factor);
        }
    }

    private void Turn(int group, Span<Vector256<float>> sums)
    {
        var level = MemoryMarshal.Cast<float, Vector256<float>>(_levels)[group];
        var next = MemoryMarshal.Cast<float, Vector256<float>>(_nextLevels)[group];
        var step = (next - level) * (1f / Block);
        var (x, y, cos, sin) = (_x[group], _y[group], _cos[group], _sin[group]);
        for (var i = 0; i < sums.Length; i++)
        {
            sums[i] += level * y;
            level += step;
            var turned = (x * cos) - (y * sin);
            y = (x * sin) + (y * cos);
            x = turned;
        }

        // Rounding would let the vectors grow or shrink over a long note.
        var length = Vector256.Create(1.5f) - (0.5f * ((x * x) + (y * y)));
        (_x[group], _y[group]) = (x * length, y * length);
        MemoryMarshal.Cast<float, Vector256<float>>(_levels.AsSpan())[group] = next;
    }
}
