/*
 * Checks values that hold until they are changed on purpose, an object that follows another one,
 * and an object that exists only on some phones.
 */
namespace Velmora.Tests;

public sealed class ValueTests
{
    [Fact]
    public void ValuesAreKeptUntilSomebodySaysOtherwise()
    {
        var asked = 0;
        var cached = new CachedValue<int>(() => ++asked);
        Assert.Equal(0, asked);
        // The first read runs the function and the second gets the same 1 without running it
        // again.
        Assert.Equal((1, 1), ((int)cached, (int)cached));
        cached.Refresh(forceRefresh: true);
        Assert.Equal(2, (int)cached);

        // While it is not enabled it answers with the 2 from its constructor, whatever Value was
        // set to.
        var speed = new ConditionalFloat(2) { Value = 3 };
        Assert.Equal(2, speed.Value);
        (speed.Enabled, speed.Value) = (true, 3);
        Assert.Equal(3, speed.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnObjectGoesWithItsNewParent(bool isOnlyTracked)
    {
        using var game = new TestGame();
        var cart = game.Add(new GameObject("Cart", at: new(5, 0, 0)));
        var flag = game.Add(new GameObject("Flag", at: new(5, 0, 2)));
        flag.Add(new ParentChanger { OnStartTransformParent = cart.Transform, TrackParentPosition = isOnlyTracked });
        game.Step();

        cart.Transform.LocalAngles = new(0, 90, 0);
        game.Step();

        // The flag starts 2 along z from the cart. A quarter turn about y swings that offset to x,
        // so it ends at 5 + 2 = 7.
        Assert.Equal(0, Vector3.Distance(new(7, 0, 0), flag.Transform.Position), .001f);
        // A flag that is only tracked moves with the cart but keeps its own angle and gets no
        // parent.
        Assert.Equal(isOnlyTracked ? 0 : 90, flag.Transform.Angles.Y, .01f);
        Assert.Equal(!isOnlyTracked, flag.Parent is not null);
    }

    [Theory]
    [InlineData(Device.StoreBrand.Apple, true)]
    [InlineData(Device.StoreBrand.Google, false)]
    public void WhatOnlyOnePhoneHasIsGoneOnOthers(Device.StoreBrand brand, bool isThere)
    {
        using var game = new TestGame();
        // The brand must be known before the button is added.
        Device.Handset.Current.Store.Settings = new() { Brand = brand };
        var button = game.Add(new PlatformActivator { Android = false });
        game.Step();
        Assert.Equal(isThere, button.Exists());
    }
}
