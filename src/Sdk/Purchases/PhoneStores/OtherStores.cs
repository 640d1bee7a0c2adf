using Device;

namespace Orlith.InAppPurchases.PhoneStores;

public interface IAppleInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "iosAppStore";
}

public interface ISamsungInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "androidSamsungGalaxyStore";
}

public interface IXiaomiInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "androidXiaomiStore";
}

public interface IEpicStoreInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "epicStore";
}

public interface IAmazonInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "androidAmazonAppstore";
}

internal sealed class AppleInAppPurchasesProvider()
    : PhoneStoreProvider(IAppleInAppPurchasesProvider.ProviderId, StoreBrand.Apple),
        IAppleInAppPurchasesProvider;

internal sealed class SamsungInAppPurchasesProvider()
    : PhoneStoreProvider(ISamsungInAppPurchasesProvider.ProviderId, StoreBrand.Samsung),
        ISamsungInAppPurchasesProvider;

internal sealed class XiaomiInAppPurchasesProvider()
    : PhoneStoreProvider(IXiaomiInAppPurchasesProvider.ProviderId, StoreBrand.Xiaomi),
        IXiaomiInAppPurchasesProvider;

internal sealed class EpicStoreInAppPurchasesProvider()
    : PhoneStoreProvider(IEpicStoreInAppPurchasesProvider.ProviderId, StoreBrand.Epic),
        IEpicStoreInAppPurchasesProvider;

internal sealed class AmazonInAppPurchasesProvider()
    : PhoneStoreProvider(IAmazonInAppPurchasesProvider.ProviderId, StoreBrand.Amazon),
        IAmazonInAppPurchasesProvider;
