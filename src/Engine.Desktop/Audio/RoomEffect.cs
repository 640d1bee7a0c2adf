namespace Engine.Desktop;

/// <summary>The echo of the listener's surroundings, shared by all voices.</summary>
internal sealed unsafe class RoomEffect
{
    private readonly uint _effect;
    private readonly uint _slot;

    public RoomEffect()
    {
        uint effect;
        uint slot;
        OpenAl.CreateEffects(1, &effect);
        OpenAl.CreateEffectSlots(1, &slot);
        OpenAl.SetEffect(effect, OpenAl.KindOfObject, OpenAl.EaxReverb);
        _effect = effect;
        _slot = slot;
        Set(AudioRoom.None);
    }

    public int Slot => (int)_slot;

    public void Set(in AudioRoom room)
    {
        // The reverb's first parameters in the library's order: density, diffusion, gain, gain of high and of low
        // notes. Then decay, its ratio for high and for low notes, gain and delay of the first echoes.
        ReadOnlySpan<float> values =
        [
            1,
            1,
            .3162f,
            1,
            1,
            Math.Clamp(room.Decay, .1f, 20),
            Math.Clamp(room.Brightness, .1f, 2),
            1,
            .5f,
            Math.Clamp(room.Delay, 0, .3f),
        ];
        for (int i = 0; i < values.Length; i++)
            OpenAl.SetEffect(_effect, i + 1, values[i]);

        const int lateGain = 0x0C;
        const int lateDelay = 0x0D;
        OpenAl.SetEffect(_effect, lateGain, .7f);
        OpenAl.SetEffect(_effect, lateDelay, Math.Clamp(room.Delay * 1.5f, 0, .1f));
        OpenAl.SetEffectSlot(_slot, OpenAl.SlotEffect, (int)_effect);
        OpenAl.SetEffectSlot(_slot, OpenAl.SlotGain, Math.Clamp(room.Mix, 0, 1));
    }
}
