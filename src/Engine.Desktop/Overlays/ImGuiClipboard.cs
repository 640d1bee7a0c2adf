/*
 * Connects ImGui's copy and paste to the clipboard of the current InputState through two native
 * callbacks. Get finds its object through the handle in ClipboardUserData and keeps the returned
 * text in _given; Set needs no object. Dispose frees text and handle, so ImGui must not call Get
 * afterwards.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using ImGuiNET;

namespace Engine.Desktop;

/// <summary>Lets fields copy and paste through the game's clipboard.</summary>
internal sealed unsafe class ImGuiClipboard : IDisposable
{
    private readonly GCHandle _self;

    /// <summary>The text that the library was given. It reads it until it asks again.</summary>
    private nint _given;

    public ImGuiClipboard(ImGuiIOPtr state)
    {
        // The handle also keeps this object alive while only native code refers to it.
        _self = GCHandle.Alloc(this);
        state.ClipboardUserData = GCHandle.ToIntPtr(_self);
        state.GetClipboardTextFn = (nint)(delegate* unmanaged[Cdecl]<nint, nint>)&Get;
        state.SetClipboardTextFn = (nint)(delegate* unmanaged[Cdecl]<nint, nint, void>)&Set;
    }

    public void Dispose()
    {
        Marshal.FreeCoTaskMem(_given);
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Get(nint owner)
    {
        var self = (ImGuiClipboard)GCHandle.FromIntPtr(owner).Target!;
        // On the first call this is null, which is freed without effect.
        Marshal.FreeCoTaskMem(self._given);
        return self._given = Marshal.StringToCoTaskMemUTF8(InputState.Current.Clipboard.Text);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Set(nint owner, nint text) =>
        InputState.Current.Clipboard.Text = Marshal.PtrToStringUTF8(text) ?? "";
}
