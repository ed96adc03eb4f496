/*
 * Carries a service's failure; IConsentForm's callbacks get null in its place on success.
 */
namespace Lobbyhop.Host.Device;

public sealed record ServiceError(int Code, string Message);
