/*
 * Turns every note of a score into a press and a release, sorts them by time and feeds them to one
 * synthesizer. Between two events it renders the sound up to the next one, so each change falls on
 * its exact sample. A tail is rendered after the end, and a score that loops has it folded back
 * over the beginning.
 */
using MeltySynth;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Music;

/// <summary>Plays scores on the instruments of a sound font.</summary>
sealed class FontBand(SoundFont font)
{
    const int DrumChannel = 9, Program = 0xC0, Control = 0xB0, Volume = 7, Pan = 10, Reverb = 91;

    /// <summary>Seconds in which the last notes die away.</summary>
    const double Tail = 4;

    /// <summary>
    /// Force 0 is a release; a press has at least 1.
    /// </summary>
    readonly record struct Key(int At, int Channel, int Number, int Force);

    public Tape Play(Score score)
    {
        var synthesizer = new Synthesizer(font, new SynthesizerSettings(Tape.Rate) { MaximumPolyphony = 128 });
        var keys = new List<Key>();
        var channel = 0;
        foreach (var part in score.Parts)
        {
            var (number, isDrum) = part.Instrument.Midi ?? (1, false);
            // Channel 9 belongs to the drums, so the tenth melodic part moves on to 10.
            var played = isDrum ? DrumChannel : channel == DrumChannel ? ++channel : channel;
            if (!isDrum)
            {
                channel++;
                // Instruments count from 1, MIDI messages from 0.
                synthesizer.ProcessMidiMessage(played, Program, number - 1, 0);
                synthesizer.ProcessMidiMessage(played, Control, Pan, (int)(64 + 63 * part.Pan));
                synthesizer.ProcessMidiMessage(played, Control, Reverb, (int)Math.Clamp(score.Room.Share * part.Room * 127, 0, 127));
            }
            // Drum parts share one channel, so its volume stays fixed and the volume of each part
            // goes into the force of its notes instead.
            synthesizer.ProcessMidiMessage(played, Control, Volume, isDrum ? 100 : (int)Math.Clamp(part.Volume * 90, 0, 127));
            foreach (var note in part.Notes)
            {
                var key = isDrum ? number : note.Number;
                var start = score.Seconds(note.Beat) + note.Delay;
                keys.Add(new Key(Tape.Samples(start), played, key, (int)Math.Clamp(note.Force * (isDrum ? part.Volume : 1) * 115, 1, 127)));
                // Let go slightly early, so that a repeated key is free before it is pressed
                // again, but held for at least 0.03 seconds.
                keys.Add(new Key(Tape.Samples(Math.Max(start + 0.03, score.Seconds(note.Beat + note.Beats) - 0.01)), played, key, 0));
            }
        }

        var length = Tape.Samples(score.Seconds(score.Beats));
        var tape = new Tape(length + Tape.Samples(Tail));
        var at = 0;
        // At the same sample releases come first, else they would silence the note that just
        // began.
        foreach (var key in keys.OrderBy(static key => key.At).ThenBy(static key => key.Force))
        {
            Render(key.At);
            if (key.Force > 0)
                synthesizer.NoteOn(key.Channel, key.Number, key.Force);
            else
                synthesizer.NoteOff(key.Channel, key.Number);
        }
        Render(tape.Length);
        if (score.Loops)
            tape.Fold(length);
        return tape;

        void Render(int to)
        {
            // Events beyond the tape render nothing more.
            to = Math.Min(to, tape.Length);
            synthesizer.Render(tape.Left[at..to], tape.Right[at..to]);
            at = to;
        }
    }
}
